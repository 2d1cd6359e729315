import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { withoutGaps } from '@/foundation/withoutGaps';
import { openLink } from '@/platform/links';
import { tellFailure } from '../answers/tellFailure';
import { Pdf } from '../icons/actions';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';
import { Press } from '../press/Press';
import { CutFileName } from './CutFileName';
import { fileNameOf, isPdf } from './fileName';

interface StoredFile {
  id?: string | null;
  /** Its address. */
  path?: string | null;
}

interface FileLinksProps {
  files: readonly (StoredFile | null | undefined)[] | null | undefined;
  /** Calls them "attachment # 1" and so on instead of by their names. */
  areNumbered?: boolean;
}

/** The files that belong to a record, each opened by a press; nothing where there are none. */
export function FileLinks({ files, areNumbered = false }: FileLinksProps) {
  const { t } = useTranslation();
  const links = withoutGaps(files).flatMap(({ id, path }) => (path ? [{ id, path }] : []));
  if (links.length === 0) return null;

  const nameOf = (path: string, position: number) =>
    areNumbered ? `${t('attachment')} # ${position + 1}` : fileNameOf(path);

  return (
    <View style={styles.row}>
      {links.map(({ id, path }, position) => (
        <Press
          key={id ?? path}
          role="link"
          label={nameOf(path, position)}
          onPress={() => openLink(path).catch(tellFailure)}
          style={styles.chip}
        >
          {isPdf(path) ? <Pdf size={18} /> : <Glyph name="picture" size={18} />}
          <CutFileName name={nameOf(path, position)} />
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: colors.screen,
  },
});
