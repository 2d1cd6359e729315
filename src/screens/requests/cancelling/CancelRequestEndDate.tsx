import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { DatePicker } from '@/components/dates/DatePicker';
import { Dialog } from '@/components/float/Dialog';
import { Labelled } from '@/components/form/Labelled';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { filledIn } from '@/foundation/filledIn';
import { shownDate } from '@/foundation/shownDate';
import { showAlert } from '@/platform/alert';
import { textStart } from '@/platform/direction';
import { cancelRequest } from './cancelRequest';

interface CancelRequestEndDateProps {
  request: RequestRecord;
  dismiss: () => void;
  /** Fetches the list again once the request has changed. */
  refetch: () => unknown;
}

const dayOf = (date: string | null) => date?.slice(0, 10) ?? '';

/** Ends a request of several days early, on a day within its period. Open as long as it is drawn. */
export function CancelRequestEndDate({ request, dismiss, refetch }: CancelRequestEndDateProps) {
  const { t } = useTranslation();
  const { time_from, time_to, requestType } = request;
  const [endDate, setEndDate] = useState(time_to);
  const cancelling = useChange((end: string) => cancelRequest(request, end), {
    after: refetch,
    onOutdated: dismiss,
  });

  async function handleSubmit() {
    const day = dayOf(endDate);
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
      <Labelled label="date">{`${shownDate(time_from)} ~ ${shownDate(time_to)}`}</Labelled>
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
