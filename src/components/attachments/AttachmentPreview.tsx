import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';
import { TellingSign } from '../looks/TellingSign';
import { typeface } from '../looks/typography';
import { Press } from '../press/Press';
import type { AttachmentItem } from './attachments';

interface AttachmentPreviewProps {
  attachments?: readonly AttachmentItem[];
  /** One more is on its way. */
  isComing?: boolean;
  handleRemoveAttachment: (position: number) => void;
  /** The items hold addresses instead of their content. */
  isFile?: boolean;
}

const PICTURES = ['jpg', 'jpeg', 'png', 'gif'];

/** A row of tiles, each with a button that removes it. Elsewhere they let presses through to what lies behind. */
export function AttachmentPreview({
  attachments = [],
  isComing = false,
  handleRemoveAttachment,
  isFile = false,
}: AttachmentPreviewProps) {
  const { t } = useTranslation();

  return (
    <View style={styles.tiles} pointerEvents="box-none">
      {[...attachments.entries()].map(([position, item]) => (
        <View key={position} style={styles.place} pointerEvents="box-none">
          <Tile item={item} isFile={isFile} />
          <Press
            label={`${t('remove')} ${position + 1}`}
            onPress={() => handleRemoveAttachment(position)}
            style={styles.remove}
          >
            <View style={styles.disc}>
              <Glyph name="close" size={12} color="#ff6a6a" strokeWidth={3} />
            </View>
          </Press>
        </View>
      ))}
      {isComing && (
        <TellingSign label="The file is on its way" style={[styles.place, styles.tile, styles.coming]}>
          <ActivityIndicator color={colors.busy} />
        </TellingSign>
      )}
    </View>
  );
}

function Tile({ item, isFile }: { item: AttachmentItem; isFile: boolean }) {
  const { t } = useTranslation();
  const extension = item.extension?.toLowerCase() ?? '';
  if (PICTURES.includes(extension)) {
    const uri = isFile ? item.file : `data:image/${extension};base64,${item.file}`;
    return (
      <View style={styles.tile} pointerEvents="none">
        <Image accessible source={{ uri }} aria-label={t('attachment')} style={styles.picture} />
      </View>
    );
  }
  return (
    <View style={[styles.tile, styles.document]} pointerEvents="none">
      <Glyph name="file" size={30} color={extension === 'pdf' ? '#ff6a6a' : '#777'} />
      <Text numberOfLines={1} style={styles.caption}>
        {extension.toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  place: { margin: 5 },
  tile: { width: 70, height: 70, borderRadius: 5, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  document: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    backgroundColor: '#f8f8f8',
    borderWidth: 1,
    borderColor: '#ddd',
  },
  coming: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  caption: typeface('regular', 10, '#777'),
  // The disc with room for a finger around it.
  remove: { position: 'absolute', top: -8, end: -7, padding: 10 },
  disc: {
    padding: 4,
    borderRadius: 15,
    backgroundColor: colors.card,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.25)',
  },
});
