import { GET_WORK_DAY_TEMPLATES, workTimingsQuery } from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type KeptPlaces, readPlaces } from '@/screens/places';
import type { AlternativeTiming, RequestForm, ShiftTemplate } from './requestForm';

interface StoredTemplate extends KeptPlaces {
  id: string | null;
  name: string | null;
  alternativeWorkTimings?: readonly (AlternativeTiming | null)[] | null;
}

const templateOf = (stored: StoredTemplate, timingId: string | null | undefined): ShiftTemplate => ({
  id: stored.id ?? '',
  name: stored.name ?? '',
  timingId: timingId ?? undefined,
  ...readPlaces(stored, DEFAULT_OFFICE),
  alternativeWorkTimings: withoutGaps(stored.alternativeWorkTimings),
});

/** From what a wished shift can be put together: timings (days on flexible hours), templates and workplaces. */
export function useShiftOptions({ date, emp_id }: RequestForm, isFlex: boolean) {
  const fixed = useAnswer(workTimingsQuery, isFlex ? null : { workTimingDate: date, user_id: emp_id });
  const flexible = useAnswer(GET_WORK_DAY_TEMPLATES, isFlex ? { employeeId: emp_id } : null);

  if (isFlex) {
    const { FlexWorkDayTemplate, workPlaces, getAvailableFlexAssignementsTemplates } = flexible.answer ?? {};
    return {
      asked: flexible,
      timings: withoutGaps(FlexWorkDayTemplate),
      workPlaces,
      templates: withoutGaps(getAvailableFlexAssignementsTemplates).map((template) =>
        templateOf(template, template.flexWorkDayTemplate?.id),
      ),
    };
  }
  const { normal_work_timings_menu, workPlaces, getAvailableAssignementsTemplates } = fixed.answer ?? {};
  return {
    asked: fixed,
    timings: withoutGaps(normal_work_timings_menu).map(({ value, label }) => ({ id: value, name: label })),
    workPlaces,
    templates: withoutGaps(getAvailableAssignementsTemplates).map((template) =>
      templateOf(template, template.normalWorkTiming?.id),
    ),
  };
}
