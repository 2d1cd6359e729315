/*
 * Asks for a new last day of a request, checks it against the period and sends it through
 * cancelRequest. The chosen day is local state; useChange runs the sending and tells the dialog
 * whether it is under way. A successful answer is compared with the request as shown, and what
 * remains of it is told in an alert. The dialog closes only when the run reports success.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { unlessLoggedOut } from '@/api/sameAccount';
import { useChange } from '@/components/answers/useChange';
import { DatePicker } from '@/components/dates/DatePicker';
import { Dialog } from '@/components/float/Dialog';
import { Labelled } from '@/components/form/Labelled';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { filledIn } from '@/foundation/filledIn';
import { shownPeriod } from '@/foundation/shownDate';
import { showAlert } from '@/platform/alert';
import { textStart } from '@/platform/direction';
import { leaveText, subjectOf } from '../card/requestTexts';
import { cancelRequest, leftOf } from './cancelRequest';

interface CancelRequestEndDateProps {
  request: RequestRecord;
  dismiss: () => void;
  /** Fetches the list again once the request has changed. */
  refetch: () => unknown;
}

/**
 * Cuts a date-time to its day, "2025-03-14 00:00:00" to "2025-03-14", so both forms compare alike;
 * null becomes an empty string.
 */
const dayOf = (date: string | null) => date?.slice(0, 10) ?? '';

/** Ends a request of several days early, on a day within its period. Open as long as it is drawn. */
export function CancelRequestEndDate({ request, dismiss, refetch }: CancelRequestEndDateProps) {
  const { t } = useTranslation();
  const { time_from, time_to, requestType } = request;
  // Starts on the present last day. Submitted unchanged, it makes cancelRequest take back the
  // whole request.
  const [endDate, setEndDate] = useState(time_to);

  /** Nobody can tell before what the service makes of an end. */
  function tellRest(answer: Awaited<ReturnType<typeof cancelRequest>>) {
    const left = leftOf(request, answer);
    // leftOf gives nothing for a bare true, for missing fields or for an answer that repeats what
    // was shown; the user then gets no alert.
    if (!left) return;
    const [name, type] = subjectOf(request, t);
    const told = [
      leaveText(left.time_from, left.time_to, t),
      t(left.status.toLowerCase()),
      [name, type].filter(Boolean).join(' · '),
    ];
    showAlert(t('what is left of the request'), told.join('\n'));
  }

  // A refusal throws out of cancelRequest, so tellRest runs only on an answer.
  const shorten = async (end: string) => tellRest(await unlessLoggedOut(cancelRequest(request, end)));
  const cancelling = useChange(shorten, {
    after: refetch,
    onOutdated: dismiss,
  });

  async function handleSubmit() {
    const day = dayOf(endDate);
    // Year-first days sort as text, and both ends are allowed: for 10 to 14 March, "2025-03-14"
    // passes and "2025-03-15" is refused. A date cleared in the picker is null and refused too.
    if (!endDate || day < dayOf(time_from) || day > dayOf(time_to)) {
      const told = t('End date must fall within the start and end of request period');
      return showAlert(t('Error'), told);
    }
    if (await cancelling.run(endDate)) dismiss();
  }

  return (
    <Dialog
      title={filledIn(t('canceling {{request}}'), { request: t(requestType?.name ?? '') })}
      onClose={dismiss}
      isSending={cancelling.running}
      buttons={
        <>
          <CancelButton disabled={cancelling.running} onPress={dismiss} />
          <AcceptButton title="submit" loading={cancelling.running} onPress={handleSubmit} />
        </>
      }
    >
      <Labelled label="date">{shownPeriod(time_from, time_to)}</Labelled>
      <Text style={styles.heading}>{t('edit date')}</Text>
      <DatePicker
        label="end date"
        value={endDate}
        format="DD/MM/YYYY"
        onChange={setEndDate}
        onCancel={() => setEndDate(null)}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  heading: { ...typeface('medium', 15, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
});
