import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { isOvertimeQuestion, sendAsking } from '@/api/questions';
import type { RequestRecord } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { type AttachmentItem, attachedTo } from '@/components/attachments/attachments';
import { DatePicker } from '@/components/dates/DatePicker';
import { EntryDialog } from '@/components/form/EntryDialog';
import { entriesOf, useOpenEntry } from '@/components/form/entries';
import { Labelled } from '@/components/form/Labelled';
import { useShowFault } from '@/components/form/marks';
import { useLeaving } from '@/components/form/useLeaving';
import { useIsDrawn } from '@/components/hooks/general';
import { sharedStyles } from '@/components/looks/styles';
import { wholeNumberFault } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { shownDate } from '@/foundation/shownDate';
import { today } from '@/foundation/time';
import { showAlert } from '@/platform/alert';
import { isFlexRequest } from '../requestKey';
import { acceptOvertime } from './decide';
import { TimeInput } from './TimeInput';

interface Payment {
  /** As typed. */
  hours: string;
  minutes: string;
  /** "YYYY-MM-DD" */
  payable_at: string;
  files: AttachmentItem[];
}

const payments = entriesOf<Payment>('payment of overtime');

function paymentOf({ payable_interval_in_time, payable_at }: RequestRecord): Payment {
  const [hours = '', minutes = ''] = payable_interval_in_time?.split(':') ?? [];
  return { hours, minutes, payable_at: payable_at?.slice(0, 10) || today(), files: [] };
}

interface AcceptOvertimeModalProps {
  request: RequestRecord;
  /** Fetches the list again, once the request has changed. */
  refetch: () => unknown;
  dismiss: () => void;
}

/** Accepts overtime, and says how much of it is paid and when; after the acceptance it changes both. */
export function AcceptOvertimeModal({ request, refetch, dismiss }: AcceptOvertimeModalProps) {
  const { t } = useTranslation();
  const form = useOpenEntry(payments, { opensWith: [request.__typename, request.id] }, () =>
    paymentOf(request),
  );
  const { entry, values, change } = form;
  const { hours, minutes, payable_at, files } = values;
  const [isChecked, setChecked] = useState(false);
  const showFault = useShowFault();
  const isDrawn = useIsDrawn();

  const employee = request.employee?.user?.name;
  const { leave } = useLeaving(payments, entry, { about: () => employee, close: dismiss });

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
      const payment = { interval: `${hours || '00'}:${minutes || '00'}`, payable_at };
      const question = {
        isAsked: isOvertimeQuestion,
        ask: askToOverride,
        agreed: { force_confirm: true },
      };
      const answer = await payments.send(entry, () =>
        sendAsking(
          ({ force_confirm = false }) => acceptOvertime({ ...request, files }, { ...payment, force_confirm }),
          [question],
        ),
      );
      if (!answer && isDrawn()) dismiss();
      return answer ?? false;
    },
    { after: refetch, onOutdated: dismiss, about: () => employee },
  );

  async function handelAccept() {
    setChecked(true);
    if (wholeNumberFault(hours) || wholeNumberFault(minutes)) return showFault();
    if (await saving.run()) dismiss();
  }

  return (
    <EntryDialog
      title={filledIn(t('accept {{name}} overtime'), { name: employee ?? '' })}
      form={{ isSaving: saving.running, save: handelAccept, leave }}
    >
      <View style={styles.row}>
        <Labelled label="date">{shownDate(request.req_day)}</Labelled>
        <Labelled label="overtime">{request.interval_in_time}</Labelled>
      </View>
      <Text style={sharedStyles.labelMedium}>{t('payable overtime')}</Text>
      <Labelled label="overtime">
        <View style={styles.row}>
          <TimeInput
            label="hours"
            value={hours}
            onTextChange={(text) => change({ hours: text })}
            isChecked={isChecked}
          />
          <TimeInput
            label="minutes"
            value={minutes}
            onTextChange={(text) => change({ minutes: text })}
            isChecked={isChecked}
          />
        </View>
      </Labelled>
      <DatePicker
        label="payable at"
        format="DD MMM YYYY"
        value={payable_at}
        onChange={(day) => change({ payable_at: day })}
      />
      {/* The service takes no files with the overtime of shifts. */}
      {isFlexRequest(request) && <AttachmentsInput {...attachedTo(form)} />}
    </EntryDialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
});
