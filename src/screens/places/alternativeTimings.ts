import type { upsertFlexAssignmentMutation } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import { isNoNumber, numberIn } from '@/foundation/amounts';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  idsOf,
  type KeptPlaces,
  type MainWorkplaceSettings,
  missingPlaces,
  type Place,
  readPlaces,
  type SignPlaces,
  sentLocation,
  sentPlaces,
} from './signPlaces';

/** Another timing that may be worked instead of the shift's own. */
export interface AlternativeWorkTimingRow extends Partial<SignPlaces> {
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

/** Whether a row lacks its timing or a place, or has a weight that can't be read. */
export const isFaulty = (row: AlternativeWorkTimingRow, hasWeight: boolean) =>
  !row.work_timing ||
  (hasWeight && isWeightWrong(row)) ||
  (!row.applyDefaultLocationSettings && missingPlaces(row).length > 0);

type KeptRecord = { id: string | null } | null;

interface StoredAlternative extends KeptPlaces {
  /** Not every document asks for it. */
  id?: string | null;
  weight: number | null;
  work_timing: KeptRecord;
  work_timing_first_half: KeptRecord;
  work_timing_second_half: KeptRecord;
  cost_center: KeptRecord;
  office_id: string | null;
}

type SentAlternative = NonNullable<
  NonNullable<
    NonNullable<VariablesOf<typeof upsertFlexAssignmentMutation>['input']>['alternative_workTimings']
  >[number]
>;

const flag = (value: number | boolean | null | undefined) =>
  value === null || value === undefined ? null : Number(value);

const record = (place: Place) => (typeof place === 'object' ? place : { id: place });

/** An alternative has names of its own for places. */
const namedPlaces = (places: MainWorkplaceSettings) => ({
  office_id: places.space_id,
  workplace_setting_identical: flag(places.workplace_setting_identical),
  workplace_setting: { id: places.workplace_setting },
  additional_work_places: (places.additional_work_places ?? []).map(record),
  workplace_setting_sign_out: { id: places.workplace_setting_signout },
  additional_work_places_sign_out: (places.additional_work_places_signout ?? []).map(record),
});

interface Sending {
  /** Schedules send workplaces whatever the setting. */
  sendsAll?: boolean;
  /** Exceptional shifts have no weight and no half days. */
  treat_as_normal?: boolean;
}

/** From the rows of a form to what the service takes. */
export const serializeUpsertAlternativeWorkTimings = (
  rows: readonly AlternativeWorkTimingRow[] | null = [],
  main: MainWorkplaceSettings = {},
  { sendsAll = false, treat_as_normal = true }: Sending = {},
): SentAlternative[] | undefined =>
  rows?.map((row) => ({
    work_timing_id: row.work_timing,
    weight: (treat_as_normal && numberIn(String(row.weight ?? ''))) || 0,
    cost_center_id: row.cost_center || null,
    first_half_work_timing_id: treat_as_normal && row.allow_half_days ? row.first_half_work_timing : null,
    second_half_work_timing_id: treat_as_normal && row.allow_half_days ? row.second_half_work_timing : null,
    ...namedPlaces(
      row.applyDefaultLocationSettings
        ? main
        : { ...sentPlaces(row, { sendsAll }), space_id: sendsAll ? row.space_id : sentLocation(row) },
    ),
  }));

const sameIds = (one: Parameters<typeof idsOf>[0], other: Parameters<typeof idsOf>[0]) =>
  JSON.stringify(idsOf(one)) === JSON.stringify(idsOf(other));

/** Whether a stored alternative is worked at the places of its shift. Not every form has a default location. */
const followsShift = (row: StoredAlternative, main: MainWorkplaceSettings) =>
  (main.space_id === undefined || row.office_id === main.space_id) &&
  row.workplace_setting === (main.workplace_setting ?? null) &&
  row.workplace_setting_sign_out === (main.workplace_setting_signout ?? null) &&
  flag(row.workplace_setting_identical) === flag(main.workplace_setting_identical) &&
  sameIds(row.workPlacesIn, main.additional_work_places) &&
  sameIds(row.workPlacesOut, main.additional_work_places_signout);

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
    return followsShift(row, main)
      ? { ...shared, applyDefaultLocationSettings: true }
      : { ...shared, applyDefaultLocationSettings: false, ...readPlaces(row), space_id: row.office_id };
  });
}
