import type { GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN } from '../../../api/documents/schedules';
import type { ResultOf } from '../../../api/graphql';
import { timingLabel } from '../../../foundation/timingLabel';
import { withoutGaps } from '../../../foundation/withoutGaps';

type Menu = ResultOf<typeof GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN>['normalWorkTimingsMenu'] | undefined;

/** Work timings to choose from, each with its times; `unit` is the translated one of hours. */
export const timingOptions = (menu: Menu, unit: string) =>
  withoutGaps(menu).map((timing) => ({
    id: timing.id,
    name: timingLabel(timing, unit),
    weight: timing.weight ?? 1,
  }));
