import { ActivityIndicator, Keyboard, StyleSheet, Text } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { Dialog } from '@/components/float/Dialog';
import { DialogSubject } from '@/components/float/DialogSubject';
import { FieldError } from '@/components/form/FieldError';
import { MarkedChoices } from '@/components/form/MarkedChoices';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { shownDate } from '@/foundation/shownDate';
import type { EditAttendanceLogScreenProps } from '../props';
import { statusOptions } from './dayEdit';
import { StatusSection } from './StatusSection';
import { useDayEdit } from './useDayEdit';

/** A manager's own correction of a day: what became of it, when it was worked, and how it counts. */
export function EditAttendanceLogScreen({ close = () => undefined, ...day }: EditAttendanceLogScreenProps) {
  const edit = useDayEdit({ ...day, close });
  const { loaded, record, form, errors, isSaving } = edit;

  return (
    <Dialog
      title="edit attendance"
      onClose={edit.leave}
      onBackdropPress={Keyboard.dismiss}
      isSending={isSaving}
      onRefresh={loaded.refresh}
      buttons={
        form && (
          <>
            <CancelButton disabled={isSaving} onPress={edit.cancel} />
            <AcceptButton title="submit" loading={isSaving} onPress={edit.save} />
          </>
        )
      }
    >
      <FetchAgain of={loaded} />
      {loaded.loading && !form && <ActivityIndicator color={colors.busy} />}
      {form && record && (
        <>
          <DialogSubject style={styles.header}>
            <UserText style={sharedStyles.headerSemiBold}>{day.name}</UserText>
            <Text style={sharedStyles.value}>{shownDate(day.selectedDay, 'ddd - DD MMM YYYY')}</Text>
          </DialogSubject>
          <MarkedChoices
            label="status"
            options={statusOptions(record.getSignInConfigType)}
            value={form.status}
            onChange={(status) => edit.handleInputChange({ status })}
            disabled={isSaving}
            error={errors.status}
          />
          <StatusSection {...{ edit, form, record }} />
          <FieldError>{edit.refusal}</FieldError>
        </>
      )}
      {edit.question}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
