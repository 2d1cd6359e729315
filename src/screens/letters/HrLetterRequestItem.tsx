import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FileLinks } from '@/components/attachments/FileLinks';
import { Card } from '@/components/looks/Card';
import { Glyph } from '@/components/looks/Glyph';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { IconButton } from '@/components/press/IconButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import type { LetterRequest } from './letterDocuments';

const languages: Partial<Record<string, string>> = {
  en: textKey('English'),
  ar: textKey('Arabic'),
  ur: textKey('Urdu'),
  bn: textKey('Bengali'),
  hi: textKey('Hindi'),
};

interface HrLetterRequestItemProps {
  item: LetterRequest;
  isFetching: boolean;
  onFetch: () => unknown;
  /** The address of the letter, where it came too late to open by itself. */
  unopened?: string;
}

/** A letter that the user asked for, and the letter itself once it is issued. */
export function HrLetterRequestItem({ item, isFetching, onFetch, unopened }: HrLetterRequestItemProps) {
  const { t } = useTranslation();
  const status = item.status ?? '';
  const isKnown = ['accepted', 'rejected'].includes(status.toLowerCase());

  return (
    <Card>
      <View style={styles.line}>
        <UserText style={[sharedStyles.headerBold, styles.fill]}>{item.letterType?.name ?? '--'}</UserText>
        <StatusChip status={status} tone={isKnown ? undefined : 'pending'} />
      </View>
      <View style={styles.line}>
        <View style={styles.fill}>
          <UserText style={sharedStyles.value}>{`${t('destination')}: ${item.destination ?? '--'}`}</UserText>
          <UserText style={sharedStyles.value}>
            {`${t('language')}: ${t(languages[item.language?.toLowerCase() ?? ''] ?? '')}`}
          </UserText>
        </View>
        {status === 'accepted' && (
          <HasPrivileges reqireMain={[PRIVILEGES.DOWNLOAD_MY_LETTERS]}>
            <IconButton
              icon={<Glyph name="download" size={22} color={colors.busy} />}
              label="download"
              loading={isFetching}
              onPress={onFetch}
            />
          </HasPrivileges>
        )}
      </View>
      {unopened && <FileLinks files={[{ path: unopened }]} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 12 },
  fill: { flex: 1 },
});
