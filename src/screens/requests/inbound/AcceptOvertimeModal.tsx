import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { isOvertimeQuestion, sendAsking } from '@/api/questions';
import type { RequestRecord } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { DatePicker } from '@/components/dates/DatePicker';
import { Dialog } from '@/components/float/Dialog';
import { Labelled } from '@/components/form/Labelled';
import { useShowFault } from '@/components/form/marks';
import { useIsDrawn } from '@/components/hooks/general';
import { sharedStyles } from '@/components/looks/styles';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { wholeNumberFault } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { shownDate } from '@/foundation/shownDate';
import { showAlert } from '@/platform/alert';
import { isFlexRequest } from '../requestKey';
import { acceptOvertime } from './decide';
import { TimeInput } from './TimeInput';

interface AcceptOvertimeModalProps {
  request: RequestRecord;
  /** Fetches the list again, once the request has changed. */
  refetch: () => unknown;
  dismiss: () => void;
}

/** Accepts overtime, and says how much of it is paid and when; after the acceptance it changes both. */
export function AcceptOvertimeModal({ request, refetch, dismiss }: AcceptOvertimeModalProps) {
  const { t } = useTranslation();
  const [payableHours = '', payableMinutes = ''] = request.payable_interval_in_time?.split(':') ?? [];
  const [hours, setHours] = useState(payableHours);
  const [minutes, setMinutes] = useState(payableMinutes);
  const [payableAt, setPayableAt] = useState(request.payable_at?.slice(0, 10) ?? '');
  const [isChecked, setChecked] = useState(false);
  const showFault = useShowFault();
  const isDrawn = useIsDrawn();
  const [files, setFiles] = useState<AttachmentItem[]>([]);

  const employee = request.employee?.user?.name;

  /** More than a limit allows is paid only on purpose. By the time of the question the next request may be open. */
  const askToOverride = (reason: string) =>
    new Promise<boolean>((answer) => {
      const subject = [employee, shownDate(request.req_day)].filter(Boolean).join(' · ');
      showAlert(t('are you sure'), `${subject}\n\n${t(`override ${reason}`)}`, [
        { text: t('Cancel'), style: 'cancel', onPress: () => answer(false) },
        { text: t('OK'), onPress: () => answer(true) },
      ]);
    });

  const saving = useChange(
    async () => {
      const payment = { interval: `${hours || '00'}:${minutes || '00'}`, payable_at: payableAt };
      const question = {
        isAsked: isOvertimeQuestion,
        ask: askToOverride,
        agreed: { force_confirm: true },
      };
      const answer = await sendAsking(
        ({ force_confirm = false }) => acceptOvertime({ ...request, files }, { ...payment, force_confirm }),
        [question],
      );
      if (!answer && isDrawn()) dismiss();
      return answer ?? false;
    },
    { after: refetch, onOutdated: dismiss, about: () => employee },
  );

  async function handelAccept() {
    setChecked(true);
    if (!payableAt || wholeNumberFault(hours) || wholeNumberFault(minutes)) return showFault();
    if (await saving.run()) dismiss();
  }

  return (
    <Dialog
      title={filledIn(t('accept {{name}} overtime'), { name: employee ?? '' })}
      onClose={dismiss}
      isSending={saving.running}
      buttons={
        <>
          <CancelButton disabled={saving.running} onPress={dismiss} />
          <AcceptButton title="save" loading={saving.running} onPress={handelAccept} />
        </>
      }
    >
      <View style={styles.row}>
        <Labelled label="date">{shownDate(request.req_day)}</Labelled>
        <Labelled label="overtime">{request.interval_in_time}</Labelled>
      </View>
      <Text style={sharedStyles.labelMedium}>{t('payable overtime')}</Text>
      <Labelled label="overtime">
        <View style={styles.row}>
          <TimeInput label="hours" value={hours} onTextChange={setHours} isChecked={isChecked} />
          <TimeInput label="minutes" value={minutes} onTextChange={setMinutes} isChecked={isChecked} />
        </View>
      </Labelled>
      <DatePicker
        label="payable at"
        format="DD MMM YYYY"
        value={payableAt}
        isWrong={isChecked && !payableAt}
        onChange={setPayableAt}
      />
      {/* The service takes no files with the overtime of shifts. */}
      {isFlexRequest(request) && <AttachmentsInput attachments={files} setAttachments={setFiles} />}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
});
