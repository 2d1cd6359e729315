import type { upsertFlexAssignmentMutation } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import type { RequestRecord } from '@/api/records';
import { isNoNumber, numberIn } from '@/foundation/amounts';
import { DEFAULT_OFFICE, workPlaceSettingOptions } from '@/foundation/constants';
import { withoutGaps } from '@/foundation/withoutGaps';

export type Id = string | number;
type MaybeId = Id | null | undefined;

/** Where somebody may sign in and out; in a shift's alternatives only where that differs from the shift itself. */
export interface OwnPlaces {
  employeeCanSignInFrom?: string | null;
  signInSpecificWorkPlaces?: string[];
  /** Signing out goes by the settings for signing in. */
  applySignInFromAsSignOutFrom?: boolean;
  employeeCanSignOutFrom?: string | null;
  signOutSpecificWorkPlaces?: string[];
  /** The default location. */
  space_id?: string | null;
}

/** Another timing that may be worked instead of the shift's own. */
export interface AlternativeWorkTimingRow extends OwnPlaces {
  id: string | null;
  work_timing: string | null;
  /** As typed. */
  weight: number | string | null;
  allow_half_days: boolean;
  first_half_work_timing: string | null;
  second_half_work_timing: string | null;
  cost_center: string | null;
  /** The places are those of the shift. */
  applyDefaultLocationSettings?: boolean;
}

export const newAlternative: AlternativeWorkTimingRow = {
  id: null,
  work_timing: null,
  weight: 1,
  allow_half_days: false,
  first_half_work_timing: null,
  second_half_work_timing: null,
  cost_center: null,
};

export type Menu = readonly ({ id: string | null } | null)[] | null | undefined;

/** A choice that isn't offered any more is none. */
export const offeredIn = (menu: Menu, id: string | null) =>
  menu?.some((option) => option?.id === id) ? id : null;

/** The rows on another day, which has other timings. */
export const offeredAlternatives = (rows: readonly AlternativeWorkTimingRow[], normal: Menu, half: Menu) =>
  rows.map((row) => ({
    ...row,
    work_timing: offeredIn(normal, row.work_timing),
    first_half_work_timing: offeredIn(half, row.first_half_work_timing),
    second_half_work_timing: offeredIn(half, row.second_half_work_timing),
  }));

export const isWeightWrong = ({ weight }: AlternativeWorkTimingRow) => isNoNumber(String(weight ?? ''));

/** Whether a row lacks its timing, or has a weight that can't be read. */
export const isFaulty = (row: AlternativeWorkTimingRow, hasWeight: boolean) =>
  !row.work_timing || (hasWeight && isWeightWrong(row));

/** The default location, as long as it is offered: at the default office none is, beside picked workplaces only those. */
export function offeredLocation(
  id: string | null | undefined,
  setting: string | null | undefined,
  picked: readonly string[] = [],
) {
  const isOffered =
    setting === workPlaceSettingOptions.DEFAULT ? picked.includes(id ?? '') : setting !== DEFAULT_OFFICE;
  return (isOffered && id) || null;
}

/** The places of the shift that has the alternatives. */
export interface MainWorkplaceSettings {
  space_id?: MaybeId;
  workplace_setting_identical?: number | boolean | null;
  workplace_setting?: string | null;
  additional_work_places?: readonly Id[];
  workplace_setting_signout?: string | null;
  additional_work_places_signout?: readonly Id[];
}

type StoredAlternative = NonNullable<
  NonNullable<
    NonNullable<
      Extract<RequestRecord, { __typename: 'Request' }>['assignmentTemplate']
    >['alternativeWorkTimings']
  >[number]
> & {
  /** Not every document asks for it. */
  id?: string | null;
};

type SentAlternative = NonNullable<
  NonNullable<
    NonNullable<VariablesOf<typeof upsertFlexAssignmentMutation>['input']>['alternative_workTimings']
  >[number]
>;

const flag = (value: number | boolean | null | undefined) =>
  value === null || value === undefined ? null : Number(value);

const records = (ids: readonly Id[] = []) => ids.map((id) => ({ id }));

/** Only workplaces that are meant one by one are listed. */
const listed = (setting: string | null | undefined, ids: readonly Id[] | undefined) =>
  records(setting === workPlaceSettingOptions.DEFAULT ? ids : []);

const placesOfShift = (main: MainWorkplaceSettings) => ({
  office_id: main.space_id,
  workplace_setting_identical: flag(main.workplace_setting_identical),
  workplace_setting: { id: main.workplace_setting },
  additional_work_places: records(main.additional_work_places),
  workplace_setting_sign_out: { id: main.workplace_setting_signout },
  additional_work_places_sign_out: records(main.additional_work_places_signout),
});

function ownPlaces(row: AlternativeWorkTimingRow) {
  const signIn = row.employeeCanSignInFrom;
  const signInPlaces = listed(signIn, row.signInSpecificWorkPlaces);
  const signOut = row.applySignInFromAsSignOutFrom ? signIn : row.employeeCanSignOutFrom;
  return {
    office_id: signIn === DEFAULT_OFFICE ? null : row.space_id,
    workplace_setting_identical: flag(row.applySignInFromAsSignOutFrom),
    workplace_setting: { id: signIn },
    additional_work_places: signInPlaces,
    workplace_setting_sign_out: { id: signOut },
    additional_work_places_sign_out: row.applySignInFromAsSignOutFrom
      ? signInPlaces
      : listed(signOut, row.signOutSpecificWorkPlaces),
  };
}

/** From the rows of a form to what the service takes. */
export function serializeUpsertAlternativeWorkTimings(
  rows: readonly AlternativeWorkTimingRow[] | null = [],
  main: MainWorkplaceSettings = {},
): SentAlternative[] | undefined {
  return rows?.map((row) => ({
    work_timing_id: row.work_timing,
    weight: numberIn(String(row.weight ?? '')) ?? 0,
    cost_center_id: row.cost_center || null,
    first_half_work_timing_id: row.allow_half_days ? row.first_half_work_timing : null,
    second_half_work_timing_id: row.allow_half_days ? row.second_half_work_timing : null,
    ...(row.applyDefaultLocationSettings ? placesOfShift(main) : ownPlaces(row)),
  }));
}

const idsOf = (places: StoredAlternative['workPlacesIn']) =>
  withoutGaps(places).flatMap(({ id }) => (id ? [id] : []));

const sameList = (one: readonly Id[], other: readonly Id[] = []) =>
  JSON.stringify(one) === JSON.stringify(other);

function followsShift(row: StoredAlternative, main: MainWorkplaceSettings) {
  return (
    row.workplace_setting === (main.workplace_setting ?? null) &&
    row.workplace_setting_sign_out === (main.workplace_setting_signout ?? null) &&
    flag(row.workplace_setting_identical) === flag(main.workplace_setting_identical) &&
    sameList(idsOf(row.workPlacesIn), main.additional_work_places) &&
    sameList(idsOf(row.workPlacesOut), main.additional_work_places_signout)
  );
}

/** From what the service keeps to the rows of a form. */
export function serializeFetchedAlternativeWorkTimings(
  rows: readonly (StoredAlternative | null)[] | null = [],
  main: MainWorkplaceSettings = {},
): AlternativeWorkTimingRow[] | undefined {
  if (!rows) return undefined;
  return withoutGaps(rows).map((row) => {
    const first = row.work_timing_first_half?.id ?? null;
    const second = row.work_timing_second_half?.id ?? null;
    const shared = {
      id: row.id ?? null,
      work_timing: row.work_timing?.id ?? null,
      weight: row.weight,
      allow_half_days: Boolean(first || second),
      first_half_work_timing: first,
      second_half_work_timing: second,
      cost_center: row.cost_center?.id ?? null,
    };
    if (followsShift(row, main)) return { ...shared, applyDefaultLocationSettings: true };
    return {
      ...shared,
      applyDefaultLocationSettings: false,
      employeeCanSignInFrom: row.workplace_setting,
      signInSpecificWorkPlaces: idsOf(row.workPlacesIn),
      applySignInFromAsSignOutFrom: Boolean(row.workplace_setting_identical),
      employeeCanSignOutFrom: row.workplace_setting_sign_out,
      signOutSpecificWorkPlaces: idsOf(row.workPlacesOut),
      space_id: row.office_id,
    };
  });
}
