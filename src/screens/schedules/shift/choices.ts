import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';
import type { ShiftDetail } from './serializeData';

type Offered = Pick<ShiftFormParams['data'], 'workTimings' | 'locations' | 'cost_centers'>;

interface Choice {
  id: string | null;
  name: string | null;
}

type Stored = { id: string | null; name?: string | null } | string | null | undefined;

/** What is offered, and behind it what is stored but no longer offered. Not every name of that is told. */
function withStored(offered: readonly Choice[], stored: readonly Stored[]): Choice[] {
  const choices = new Map(offered.map((choice) => [choice.id, choice]));
  const records = withoutGaps(stored).map((one) => (typeof one === 'string' ? { id: one, name: null } : one));
  const named = records.filter(({ name }) => name);
  for (const { id, name } of [...named, ...records]) {
    if (id && !choices.has(id)) choices.set(id, { id, name: name ?? '--' });
  }
  return [...choices.values()];
}

/** What the fields of a shift offer. What it was given before stays in force until it is changed, so it can be seen. */
export function choicesOf(
  { workTimings, locations, cost_centers }: Offered,
  detail: ShiftDetail | undefined,
) {
  const terms = detail?.dayOffExceptionConfig;
  const alternatives = withoutGaps([
    ...(detail?.alternativeTiming ?? []),
    ...(terms?.dayOffAlternativeWorkTimings ?? []),
  ]);
  const workplaces = withoutGaps([detail, terms, ...alternatives]).flatMap(
    ({ workPlacesIn, workPlacesOut }): Stored[] => [...(workPlacesIn ?? []), ...(workPlacesOut ?? [])],
  );
  return {
    workTimings: withStored(workTimings, [
      detail?.WorkTiming,
      detail?.FirstHalfWorkTiming,
      detail?.SecondHalfWorkTiming,
      terms?.normalWorkTiming,
      terms?.firstHalfWorkTiming,
      terms?.secondHalfWorkTiming,
      ...alternatives.flatMap((row) => [
        row.work_timing,
        row.work_timing_first_half,
        row.work_timing_second_half,
      ]),
    ]),
    locations: withStored(locations, [
      detail?.location,
      ...workplaces,
      ...alternatives.map(({ office_id }) => office_id),
    ]),
    costCenters: withStored(withoutGaps(cost_centers?.data), [
      detail?.cost_center,
      terms?.cost_center,
      ...alternatives.map(({ cost_center }) => cost_center),
    ]),
  };
}
