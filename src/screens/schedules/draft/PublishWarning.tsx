import { useTranslation } from 'react-i18next';
import type { CHANGE_SHIFT_CHECK } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isLayoutRightToLeft } from '@/platform/direction';
import type { Unplanned } from './unplannedDays';

export type ChangedShifts = ResultOf<typeof CHANGE_SHIFT_CHECK>['changedShiftCheck'];

interface PublishWarningProps {
  /** Whose shifts the schedule changes. */
  changed: ChangedShifts;
  /** Whose days nobody planned: it may be meant so, or they were forgotten. */
  unplanned: readonly Unplanned[];
  /** The first day on which it counts: today where it has none. */
  start: string | null | undefined;
  dismiss: () => void;
  submit: () => void;
}

const rightToLeftLetters = /[\u0590-\u08ff]/;

/** Where some names run the other way, what stands between them would change places without these marks. */
const amongOthers = (name: string) =>
  isLayoutRightToLeft() || rightToLeftLetters.test(name) ? `\u2068${name}\u2069` : name;

const listed = (names: readonly (string | null)[] | null | undefined) =>
  withoutGaps(names).map(amongOthers).join(', ');

const loss = textKey(
  'By publishing this schedule all attendance records, assignments, and requests will be deleted for all the selected employees starting from ({{date}})',
);

/** Says what is lost by publishing, and for whom. */
export function PublishWarning({ changed, unplanned, start, ...answers }: PublishWarningProps) {
  const { t } = useTranslation();
  const forgotten = filledIn(t('Unplanned days: {{names}}'), {
    names: unplanned.map(({ name, count }) => `${amongOthers(name ?? '--')} (${count})`).join(', '),
  });
  const message = [
    filledIn(t(loss), { date: shownDate(start ?? new Date(), 'DD/MM/YYYY') }),
    ...(unplanned.length > 0 ? ['', forgotten, ''] : []),
    `${t('employees')}: ${listed(changed?.employees?.name)}`,
    `${t('teams')}: ${listed(changed?.teams?.name)}`,
  ].join('\n');

  return <SwalModal isModalVisible title="warning!" msg={message} {...answers} />;
}
