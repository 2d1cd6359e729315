import type { CHANGE_SHIFT_CHECK } from '../../../api/documents/schedules';
import type { ResultOf } from '../../../api/graphql';
import { SwalModal } from '../../../components/ConfirmDialog';
import { shownDate } from '../../../foundation/shownDate';
import { withoutGaps } from '../../../foundation/withoutGaps';

export type ChangedShifts = ResultOf<typeof CHANGE_SHIFT_CHECK>['changedShiftCheck'];

interface PublishWarningProps {
  /** Whose shifts the schedule changes. */
  changed: ChangedShifts;
  /** The first day on which it counts: today where it has none. */
  start: string | null | undefined;
  dismiss: () => void;
  submit: () => void;
}

const listed = (names: readonly (string | null)[] | null | undefined) =>
  withoutGaps(names)
    .map((name) => `, ${name}`)
    .join('');

/** Says what is lost by publishing, and for whom. It has no translation, as the day is part of the sentence. */
export function PublishWarning({ changed, start, ...answers }: PublishWarningProps) {
  const from = shownDate(start ?? new Date(), 'DD/MM/YYYY');
  const message = [
    `By publishing this schedule all attendance records, assignments, and requests will be deleted for all the selected employees starting from (${from}) `,
    `employees: ${listed(changed?.employees?.name)} `,
    `teams:  ${listed(changed?.teams?.name)}`,
  ].join('\n');

  return <SwalModal isModalVisible title="warning!" msg={message} {...answers} />;
}
