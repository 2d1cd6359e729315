import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useIsSaving } from '@/components/form/entries';
import { EditIcon } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { GlyphButton } from '@/components/press/GlyphButton';
import { IconButton } from '@/components/press/IconButton';
import { withoutGaps } from '@/foundation/withoutGaps';
import { expenses } from '../expense/expenseForm';
import type { PettyCashMovement, StoredFile } from './movements';

export interface MovementControlsProps {
  pettyCash: PettyCashMovement;
  onEdit: () => void;
  handleDownloadAttachment: (file: StoredFile) => unknown;
}

/** What can be done with a movement: each of its files can be opened, and the movement changed. */
export function MovementControls({ pettyCash, onEdit, handleDownloadAttachment }: MovementControlsProps) {
  const { t } = useTranslation();
  const isSaving = useIsSaving(expenses);
  return (
    <View style={styles.row}>
      {withoutGaps(pettyCash.files).map((file, place) => (
        <GlyphButton
          key={file.id}
          name="download"
          label={`${t('attachment')} # ${place + 1}`}
          color={colors.accentText}
          onPress={() => void handleDownloadAttachment(file)}
        />
      ))}
      <IconButton
        icon={<EditIcon color={colors.accentText} />}
        label="edit"
        loading={isSaving(pettyCash.id)}
        onPress={onEdit}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 24 } });
