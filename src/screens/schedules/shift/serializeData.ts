import type { FETCH_SCHEDULE_SHIFT_DETAILS } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  heldPlaces,
  readPlaces,
  type SignPlaces,
  serializeFetchedAlternativeWorkTimings,
} from '@/screens/places';
import { noWorkOnFreeDay, type WorkOnFreeDay } from '../days-off/dayOffWork';
import { newShift, newShiftAlternative, type ShiftFormState } from './shiftForm';

export type ShiftDetail = NonNullable<
  NonNullable<ResultOf<typeof FETCH_SCHEDULE_SHIFT_DETAILS>['ScheduleDetail']>[number]
>;
type StoredTerms = NonNullable<ShiftDetail['dayOffExceptionConfig']>;

/** A shift may count nothing; an exceptional one is stored without a weight. */
const weightText = (weight: number | string | null) => String(weight ?? 1);

/** Where nothing else is said, signing out follows signing in. */
const flagged = <Kept extends { workplace_setting_identical: number | null }>(kept: Kept) => ({
  ...kept,
  workplace_setting_identical: kept.workplace_setting_identical ?? 1,
});

function alternativesOf(detail: ShiftDetail, main: SignPlaces) {
  const stored = withoutGaps(detail.alternativeTiming).map(flagged);
  const places = { ...heldPlaces(main), space_id: main.space_id };
  const rows = serializeFetchedAlternativeWorkTimings(stored, places) ?? [];
  return rows.map((row) => ({ ...newShiftAlternative, ...row, weight: weightText(row.weight) }));
}

/** Its own id stays behind: the service makes the terms anew with each save. */
function dayOffWorkOf(terms: StoredTerms): WorkOnFreeDay {
  const first = terms.firstHalfWorkTiming?.id ?? null;
  const second = terms.secondHalfWorkTiming?.id ?? null;
  const places = readPlaces(terms);
  return {
    ...noWorkOnFreeDay,
    ...places,
    treat_as_normal: Boolean(terms.treat_as_normal),
    normal_work_timing_id: terms.normalWorkTiming?.id ?? null,
    weight: terms.treat_as_normal ? weightText(terms.weight) : noWorkOnFreeDay.weight,
    allow_half_days: Boolean(first || second),
    first_half_work_timing_id: first,
    second_half_work_timing_id: second,
    cost_center_id: terms.cost_center?.id ?? null,
    alternativeWorkTimings:
      serializeFetchedAlternativeWorkTimings(terms.dayOffAlternativeWorkTimings, heldPlaces(places)) ?? [],
    apply_compensation: Boolean(terms.apply_compensation),
    compensation_type: terms.compensation_type,
    payment_factor_id: terms.payment_factor_id === null ? null : Number(terms.payment_factor_id),
    compensation_quantity: String(terms.compensation_quantity ?? ''),
    allow_permission: Boolean(terms.allow_permission),
    allow_overtime: Boolean(terms.allow_overtime),
  };
}

/** A stored shift as the form holds it. */
export function serializeData(detail: ShiftDetail, container_id: string | null): ShiftFormState {
  const isDayOff = Boolean(detail.day_off);
  const terms = isDayOff ? detail.dayOffExceptionConfig : null;
  const places = { ...readPlaces(flagged(detail)), space_id: detail.location?.id ?? null };
  return {
    ...newShift,
    ...places,
    container_id,
    schedule_detail_id: detail.id,
    day_off: isDayOff,
    work_timing: detail.WorkTiming,
    weight: weightText(detail.weight),
    allow_half_day: Boolean(detail.allow_half_day),
    work_timing_first_half: detail.FirstHalfWorkTiming,
    work_timing_second_half: detail.SecondHalfWorkTiming,
    cost_center_id: detail.cost_center?.id ?? null,
    alternativeWorkTimings: alternativesOf(detail, places),
    ...(terms && { allow_work_on_day_off: true, dayOffWork: dayOffWorkOf(terms) }),
  };
}
