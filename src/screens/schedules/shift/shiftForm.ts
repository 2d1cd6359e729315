import { textKey } from '@/foundation/i18n';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { hasUnreadable, noWorkOnFreeDay, type WorkOnFreeDay } from '../days-off/dayOffWork';

/** A record that was chosen; its name goes along to the service. */
export interface Chosen {
  id: string | null;
  name?: string | null;
}

/** Where a shift may be worked besides the employee's own places. */
export const placeSettings = [
  {
    id: 'DEFAULT',
    name: textKey('specify additional workplaces'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_SPECIFIC_WORK_PLACE_FOR_SCHEDULE,
  },
  {
    id: 'ANY_PLACE',
    name: textKey('Anywhere'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_LOCATION_FOR_SCHEDULE,
  },
  {
    id: 'ALL_COMPANY_WORKPLACES',
    name: textKey('Any Wokrplace in the Company'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_COMPANY_FOR_SCHEDULE,
  },
  {
    id: 'ALL_WORKGROUP_WORKPLACES',
    name: textKey('Any workplace belonging to this workgroup'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_WORK_GROUP_FOR_SCHEDULE,
  },
] as const;

export const isOptionDisabled = ({ privilege }: (typeof placeSettings)[number]) =>
  !checkPrivileges({ privileges: [privilege], allowBP: true });

export const weights = [
  { value: '1', name: textKey('1 Day') },
  { value: '0.5', name: textKey('0.5 Day') },
  { value: '0.25', name: textKey('0.25 Day') },
  { value: '1.5', name: textKey('1.5 Day') },
  { value: '2', name: textKey('2 Day') },
] as const;

export interface ShiftPlaces {
  /** The id of a place setting. */
  workplace_setting: string | null;
  additional_work_places: Chosen[];
  /** Signing out goes by the settings for signing in. */
  workplace_setting_identical: boolean;
  workplace_setting_signout: string | null;
  additional_work_places_signout: Chosen[];
  /** The default location. */
  space_id: string | null;
}

const unsetPlaces: ShiftPlaces = {
  workplace_setting: 'DEFAULT',
  additional_work_places: [],
  workplace_setting_identical: true,
  workplace_setting_signout: 'DEFAULT',
  additional_work_places_signout: [],
  space_id: null,
};

/** Another timing that may be worked instead of the shift's own. */
export interface ShiftAlternative extends ShiftPlaces {
  work_timing_id: string | null;
  weight: string;
  allow_half_day: boolean;
  first_half_work_timing_id: string | null;
  second_half_work_timing_id: string | null;
  cost_center_id: string | null;
  /** The places are those of the shift. */
  applyDefaultLocationSettings: boolean;
}

export const newShiftAlternative: ShiftAlternative = {
  ...unsetPlaces,
  work_timing_id: null,
  weight: '1',
  allow_half_day: false,
  first_half_work_timing_id: null,
  second_half_work_timing_id: null,
  cost_center_id: null,
  applyDefaultLocationSettings: false,
};

/** One day of an employee or a team in a schedule that is being planned: a shift, or a day off. */
export interface ShiftFormState extends ShiftPlaces {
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
  alternativeWorkTimings: ShiftAlternative[];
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
  dayOffWork: noWorkOnFreeDay,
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
  if (form.day_off) return !form.allow_work_on_day_off || !hasUnreadable(form.dayOffWork);
  const hasTimings = form.alternativeWorkTimings.every(({ work_timing_id }) => work_timing_id);
  return Boolean(form.work_timing?.id && form.space_id) && hasTimings;
}
