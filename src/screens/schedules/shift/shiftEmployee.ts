import type { UPSERT_SHIFT_BY_EMPLOYEE } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import { numberIn } from '@/foundation/amounts';
import { serializeUpsertDayOffException } from '../days-off/dayOffWork';
import {
  type Chosen,
  placeSettings,
  type ShiftAlternative,
  type ShiftFormState,
  type ShiftPlaces,
  weights,
} from './shiftForm';

type ShiftEmployee = NonNullable<VariablesOf<typeof UPSERT_SHIFT_BY_EMPLOYEE>['shift_employee']>;

const flag = (value: boolean) => (value ? 1 : 0);

const settingRecord = (setting: string | null) => ({
  id: setting,
  name: placeSettings.find(({ id }) => id === setting)?.name,
});

const ids = (places: Chosen[]) => places.map(({ id }) => ({ id }));

/** An alternative's places have names of their own, and say where one signs out also where that is alike. */
function ownPlaces(row: ShiftPlaces) {
  const isSame = row.workplace_setting_identical;
  return {
    office_id: row.space_id,
    workplace_setting_identical: flag(isSame),
    workplace_setting: { id: row.workplace_setting },
    additional_work_places: ids(row.additional_work_places),
    workplace_setting_sign_out: { id: isSame ? row.workplace_setting : row.workplace_setting_signout },
    additional_work_places_sign_out: ids(
      isSame ? row.additional_work_places : row.additional_work_places_signout,
    ),
  };
}

/** The shift's own, as they are kept: by that an alternative is known to follow them. */
const placesOfShift = (form: ShiftPlaces) => ({
  office_id: form.space_id,
  workplace_setting_identical: flag(form.workplace_setting_identical),
  workplace_setting: { id: form.workplace_setting },
  additional_work_places: form.additional_work_places,
  workplace_setting_sign_out: { id: form.workplace_setting_signout },
  additional_work_places_sign_out: form.additional_work_places_signout,
});

const sentAlternative = (row: ShiftAlternative, form: ShiftFormState) => ({
  work_timing_id: row.work_timing_id,
  weight: numberIn(row.weight) ?? 0,
  cost_center_id: row.cost_center_id,
  first_half_work_timing_id: row.allow_half_day ? row.first_half_work_timing_id : null,
  second_half_work_timing_id: row.allow_half_day ? row.second_half_work_timing_id : null,
  ...(row.applyDefaultLocationSettings ? placesOfShift(form) : ownPlaces(row)),
});

const unsetSetting = settingRecord('DEFAULT');

/** A new timing also names places, which nobody can set here. */
const placesOfNewTiming = {
  workplace_setting: unsetSetting,
  workplace_setting_type: 'DEFAULT',
  workplace_setting_signout: unsetSetting,
  workplace_setting_type_signout: 'DEFAULT',
  workplace_setting_identical: 1,
};

const sentTiming = (form: ShiftFormState) => ({
  id: form.schedule_detail_id,
  schedule_detail_id: form.schedule_detail_id,
  work_timing_id: form.work_timing?.id ?? null,
  work_timing: form.work_timing ?? {},
  allow_half_day: flag(form.allow_half_day),
  first_half_work_timing_id: form.work_timing_first_half?.id ?? null,
  work_timing_first_half: form.work_timing_first_half ?? {},
  second_half_work_timing_id: form.work_timing_second_half?.id ?? null,
  work_timing_second_half: form.work_timing_second_half ?? {},
  weight: { value: form.weight, name: weights.find(({ value }) => value === form.weight)?.name },
  ...(form.schedule_detail_id === null && placesOfNewTiming),
});

const workingDay = (form: ShiftFormState): ShiftEmployee => ({
  work_timing_id: form.work_timing?.id ?? null,
  work_timings: [sentTiming(form)],
  workplace_setting: settingRecord(form.workplace_setting),
  additional_work_places: form.additional_work_places,
  workplace_setting_signout: settingRecord(form.workplace_setting_signout),
  additional_work_places_signout: form.additional_work_places_signout,
  workplace_setting_identical: flag(form.workplace_setting_identical),
  space_id: form.space_id,
  alternativeWorkTimings: form.alternativeWorkTimings.map((row) => sentAlternative(row, form)),
  cost_center_id: form.cost_center_id,
});

const dayOff = ({ allow_work_on_day_off, dayOffWork }: ShiftFormState): ShiftEmployee => ({
  work_timings: [],
  ...serializeUpsertDayOffException(allow_work_on_day_off, dayOffWork),
});

/** What the service takes of the form, for one day of an employee or a team. */
export const shiftEmployee = (
  form: ShiftFormState,
  { resource, date }: { resource: string; date: string },
): ShiftEmployee => ({
  resource,
  start: date,
  end: date,
  day_off: flag(form.day_off),
  container_id: form.container_id,
  ...(form.day_off ? dayOff(form) : workingDay(form)),
});
