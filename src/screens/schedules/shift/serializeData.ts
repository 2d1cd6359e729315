import type { FETCH_SCHEDULE_SHIFT_DETAILS } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import { serializeFetchedAlternativeWorkTimings } from '@/screens/shift-form';
import { noWorkOnFreeDay, type WorkOnFreeDay } from '../days-off/dayOffWork';
import { newShift, newShiftAlternative, type ShiftAlternative, type ShiftFormState } from './shiftForm';

export type ShiftDetail = NonNullable<
  NonNullable<ResultOf<typeof FETCH_SCHEDULE_SHIFT_DETAILS>['ScheduleDetail']>[number]
>;
type StoredAlternative = NonNullable<NonNullable<ShiftDetail['alternativeTiming']>[number]>;
type StoredTerms = NonNullable<ShiftDetail['dayOffExceptionConfig']>;

const isFlagged = (flag: number | null) => Boolean(flag ?? 1);

/** An exceptional shift is stored with none. */
const weightText = (weight: number | null) => String(weight || 1);

function placesOf(detail: ShiftDetail) {
  return {
    workplace_setting: detail.workplace_setting,
    additional_work_places: withoutGaps(detail.workPlacesIn),
    workplace_setting_identical: isFlagged(detail.workplace_setting_identical),
    workplace_setting_signout: detail.workplace_setting_signout,
    additional_work_places_signout: withoutGaps(detail.workPlacesOut),
    space_id: detail.location?.id ?? null,
  };
}

const idsOf = (places: readonly ({ id: string | null } | null)[] | null) =>
  withoutGaps(places)
    .map(({ id }) => id)
    .join(',');

function followsShift(row: StoredAlternative, main: ShiftDetail) {
  return (
    row.workplace_setting === main.workplace_setting &&
    row.workplace_setting_sign_out === main.workplace_setting_signout &&
    isFlagged(row.workplace_setting_identical) === isFlagged(main.workplace_setting_identical) &&
    idsOf(row.workPlacesIn) === idsOf(main.workPlacesIn) &&
    idsOf(row.workPlacesOut) === idsOf(main.workPlacesOut)
  );
}

function alternativeOf(row: StoredAlternative, main: ShiftDetail): ShiftAlternative {
  const first = row.work_timing_first_half?.id ?? null;
  const second = row.work_timing_second_half?.id ?? null;
  const work = {
    ...newShiftAlternative,
    work_timing_id: row.work_timing?.id ?? null,
    weight: weightText(row.weight),
    allow_half_day: Boolean(first || second),
    first_half_work_timing_id: first,
    second_half_work_timing_id: second,
    cost_center_id: row.cost_center?.id ?? null,
  };
  if (followsShift(row, main)) return { ...work, applyDefaultLocationSettings: true };
  return {
    ...work,
    workplace_setting: row.workplace_setting,
    additional_work_places: withoutGaps(row.workPlacesIn),
    workplace_setting_identical: isFlagged(row.workplace_setting_identical),
    workplace_setting_signout: row.workplace_setting_sign_out,
    additional_work_places_signout: withoutGaps(row.workPlacesOut),
    space_id: row.office_id,
  };
}

/** Its own id stays behind: the service makes the terms anew with each save. */
function dayOffWorkOf(terms: StoredTerms): WorkOnFreeDay {
  const first = terms.firstHalfWorkTiming?.id ?? null;
  const second = terms.secondHalfWorkTiming?.id ?? null;
  const places = {
    workplace_setting: terms.workplace_setting,
    additional_work_places: withoutGaps(terms.workPlacesIn).map(String),
    workplace_setting_identical: Boolean(terms.workplace_setting_identical),
    workplace_setting_signout: terms.workplace_setting_signout,
    additional_work_places_signout: withoutGaps(terms.workPlacesOut).map(String),
  };
  return {
    ...noWorkOnFreeDay,
    ...places,
    treat_as_normal: Boolean(terms.treat_as_normal),
    normal_work_timing_id: terms.normalWorkTiming?.id ?? null,
    weight: weightText(terms.weight),
    allow_half_days: Boolean(first || second),
    first_half_work_timing_id: first,
    second_half_work_timing_id: second,
    cost_center_id: terms.cost_center?.id ?? null,
    alternativeWorkTimings:
      serializeFetchedAlternativeWorkTimings(terms.dayOffAlternativeWorkTimings, places) ?? [],
    apply_compensation: terms.apply_compensation === 1,
    compensation_type: terms.compensation_type,
    payment_factor_id: terms.payment_factor_id === null ? null : Number(terms.payment_factor_id),
    compensation_quantity: String(terms.compensation_quantity ?? ''),
    allow_permission: Boolean(terms.allow_permission),
    allow_overtime: Boolean(terms.allow_overtime),
  };
}

/** A stored shift as the form holds it. */
export function serializeData(detail: ShiftDetail, container_id: string): ShiftFormState {
  const isDayOff = detail.day_off === 1;
  const terms = isDayOff ? detail.dayOffExceptionConfig : null;
  return {
    ...newShift,
    ...placesOf(detail),
    container_id,
    schedule_detail_id: detail.id,
    day_off: isDayOff,
    work_timing: detail.WorkTiming,
    weight: weightText(detail.weight),
    allow_half_day: detail.allow_half_day === 1,
    work_timing_first_half: detail.FirstHalfWorkTiming,
    work_timing_second_half: detail.SecondHalfWorkTiming,
    cost_center_id: detail.cost_center?.id ?? null,
    alternativeWorkTimings: withoutGaps(detail.alternativeTiming).map((row) => alternativeOf(row, detail)),
    ...(terms && { allow_work_on_day_off: true, dayOffWork: dayOffWorkOf(terms) }),
  };
}
