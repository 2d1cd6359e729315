import type { UPSERT_SHIFT_BY_EMPLOYEE } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import { heldPlaces, serializeUpsertAlternativeWorkTimings } from '@/screens/places';
import { serializeUpsertDayOffException } from '../days-off/dayOffWork';
import { placeSettings } from './placeSettings';
import { type Chosen, type ShiftFormState, weights } from './shiftForm';

type ShiftEmployee = NonNullable<VariablesOf<typeof UPSERT_SHIFT_BY_EMPLOYEE>['shift_employee']>;

const flag = (value: boolean) => (value ? 1 : 0);

const settingRecord = (setting: string | null | undefined) => ({
  id: setting,
  name: placeSettings.find(({ value }) => value === setting)?.label,
});

/** As they are kept: by that an alternative is known to follow them. The service is given the names too. */
function placesOf(form: ShiftFormState, workplaces: readonly Chosen[]) {
  const held = heldPlaces(form);
  const named = (ids: string[]) =>
    ids.map((place) => ({ id: place, name: workplaces.find(({ id }) => id === place)?.name }));
  return {
    ...held,
    additional_work_places: named(held.additional_work_places),
    additional_work_places_signout: named(held.additional_work_places_signout),
    space_id: form.space_id,
  };
}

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

function workingDay(form: ShiftFormState, workplaces: readonly Chosen[]): ShiftEmployee {
  const places = placesOf(form, workplaces);
  return {
    ...places,
    work_timing_id: form.work_timing?.id ?? null,
    work_timings: [sentTiming(form)],
    workplace_setting: settingRecord(places.workplace_setting),
    workplace_setting_signout: settingRecord(places.workplace_setting_signout),
    alternativeWorkTimings: serializeUpsertAlternativeWorkTimings(form.alternativeWorkTimings, places, {
      sendsAll: true,
    }),
    cost_center_id: form.cost_center_id,
  };
}

const dayOff = ({ allow_work_on_day_off, dayOffWork }: ShiftFormState): ShiftEmployee => ({
  work_timings: [],
  ...serializeUpsertDayOffException(allow_work_on_day_off, dayOffWork),
});

/** What the service takes of the form, for one day of an employee or a team. */
export const shiftEmployee = (
  form: ShiftFormState,
  { resource, date, locations }: { resource: string; date: string; locations: readonly Chosen[] },
): ShiftEmployee => ({
  resource,
  start: date,
  end: date,
  day_off: flag(form.day_off),
  container_id: form.container_id,
  ...(form.day_off ? dayOff(form) : workingDay(form, locations)),
});
