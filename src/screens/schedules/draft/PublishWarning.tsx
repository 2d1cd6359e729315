import { useTranslation } from 'react-i18next';
import type { CHANGE_SHIFT_CHECK } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';

export type ChangedShifts = ResultOf<typeof CHANGE_SHIFT_CHECK>['changedShiftCheck'];

interface PublishWarningProps {
  /** Whose shifts the schedule changes. */
  changed: ChangedShifts;
  /** Who has no shift on any day: it may be meant so, or they were forgotten. */
  withoutShift: readonly (string | null)[];
  /** The first day on which it counts: today where it has none. */
  start: string | null | undefined;
  dismiss: () => void;
  submit: () => void;
}

const listed = (names: readonly (string | null)[] | null | undefined) => withoutGaps(names).join(', ');

const loss = textKey(
  'By publishing this schedule all attendance records, assignments, and requests will be deleted for all the selected employees starting from ({{date}})',
);

/** Says what is lost by publishing, and for whom. */
export function PublishWarning({ changed, withoutShift, start, ...answers }: PublishWarningProps) {
  const { t } = useTranslation();
  const forgotten = filledIn(t('Without any shift: {{names}}'), { names: listed(withoutShift) });
  const message = [
    // First, since the names below may be many.
    ...(withoutShift.length > 0 ? [forgotten, ''] : []),
    filledIn(t(loss), { date: shownDate(start ?? new Date(), 'DD/MM/YYYY') }),
    `${t('employees')}: ${listed(changed?.employees?.name)}`,
    `${t('teams')}: ${listed(changed?.teams?.name)}`,
  ].join('\n');

  return <SwalModal isModalVisible title="warning!" msg={message} {...answers} />;
}
