import { DEFAULT_OFFICE, workPlaceSettingOptions } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { type AlternativeWorkTimingRow, alikeAt, newAlternative, type SignPlaces } from '@/screens/places';
import { isIncomplete, noWorkOnFreeDay, type WorkOnFreeDay } from '../days-off/dayOffWork';

/** A record that was chosen; its name goes along to the service. */
export interface Chosen {
  id: string | null;
  name?: string | null;
}

export const weights = [
  { value: '1', name: textKey('1 Day') },
  { value: '0.5', name: textKey('0.5 Day') },
  { value: '0.25', name: textKey('0.25 Day') },
  { value: '1.5', name: textKey('1.5 Day') },
  { value: '2', name: textKey('2 Day') },
] as const;

const unsetPlaces = { ...alikeAt(workPlaceSettingOptions.DEFAULT), space_id: null };

export const newShiftAlternative: AlternativeWorkTimingRow = { ...newAlternative, ...unsetPlaces };

/** One day of an employee or a team in a schedule that is being planned: a shift, or a day off. */
export interface ShiftFormState extends Required<SignPlaces> {
  /** Of the shift as it is stored; null for a new one. */
  container_id: string | null;
  schedule_detail_id: string | null;
  day_off: boolean;
  work_timing: Chosen | null;
  weight: string;
  allow_half_day: boolean;
  work_timing_first_half: Chosen | null;
  work_timing_second_half: Chosen | null;
  cost_center_id: string | null;
  alternativeWorkTimings: AlternativeWorkTimingRow[];
  allow_work_on_day_off: boolean;
  /** On what terms the day off may be worked. */
  dayOffWork: WorkOnFreeDay;
}

export const newShift: ShiftFormState = {
  ...unsetPlaces,
  container_id: null,
  schedule_detail_id: null,
  day_off: false,
  work_timing: null,
  weight: '1',
  allow_half_day: false,
  work_timing_first_half: null,
  work_timing_second_half: null,
  cost_center_id: null,
  alternativeWorkTimings: [],
  allow_work_on_day_off: false,
  dayOffWork: { ...noWorkOnFreeDay, ...alikeAt(DEFAULT_OFFICE) },
};

/**
 * A shift becomes a day off, or the other way round: the working day begins anew, the answers about the day off stay. It is
 * still the same shift for the service, which would keep both otherwise.
 */
export const withDayOffToggled = (form: ShiftFormState): ShiftFormState => ({
  ...newShift,
  day_off: !form.day_off,
  container_id: form.container_id,
  cost_center_id: form.cost_center_id,
  allow_work_on_day_off: form.allow_work_on_day_off,
  dayOffWork: { ...form.dayOffWork, alternativeWorkTimings: [] },
});

/** Whether the form may be sent. An alternative without a default location is marked too, but may go. */
export function checkValidation(form: ShiftFormState) {
  if (form.day_off) return !form.allow_work_on_day_off || !isIncomplete(form.dayOffWork);
  const hasTimings = form.alternativeWorkTimings.every(({ work_timing }) => work_timing);
  return Boolean(form.work_timing?.id && form.space_id) && hasTimings;
}
