/*
 * Gathers the choices for a shift from up to three questions and brings fixed timings and flexible
 * templates into one `timings` list. The form can thus search and show either kind in the same
 * way.
 */
import { useTranslation } from 'react-i18next';
import { getWorkDayTemplates, getWorkTimings } from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { timingOptions } from '@/foundation/timingLabel';
import { withoutGaps } from '@/foundation/withoutGaps';
import { shiftOptionsQuery } from './shiftDocuments';

interface Asked {
  isRequest: boolean;
  isFlex: boolean;
  /** "YYYY-MM-DD"; without one no timings are offered. */
  day: string | null;
}

/** From what a shift can be put together. */
export function useShiftOptions({ isRequest, isFlex, day }: Asked) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const offered = useAnswer(shiftOptionsQuery, { allowCostCenter, isRequest });
  // Variables are given to only one of this and the templates question. Fixed timings wait for a
  // day, while templates need none.
  const timings = useAnswer(getWorkTimings, day && !isFlex ? { workTimingDate: day } : null);
  const templates = useAnswer(getWorkDayTemplates, isFlex ? {} : null);
  // The empty object stands in until an answer is there, so both menus are simply undefined.
  const { normal_work_timings_menu, half_work_timings_menu } = timings.answer ?? {};

  // Templates carry no weight of their own here, so each counts as 1.
  return {
    /** Employees, workplaces and cost centers. */
    offered,
    /** What offers the timings. */
    asked: isFlex ? templates : timings,
    timings: isFlex
      ? withoutGaps(templates.answer?.FlexWorkDayTemplate).map(({ id, name }) => ({ id, name, weight: 1 }))
      : timingOptions(normal_work_timings_menu, t),
    normalWorkTimingsMenu: normal_work_timings_menu,
    halfWorkTimingsMenu: half_work_timings_menu,
  };
}
