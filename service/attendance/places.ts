import { metresBetween } from '@/foundation/metresBetween';
import type { Company, Position, Workplace } from '../company';

/** Metres around an office that count as being there, and as being near. */
const reach = 150;
const vicinity = 1000;

/** The offices of a list at a position, the others near it, and the closest one with its distance in metres. */
export function officesAround(offices: Workplace[], position: Position) {
  const found = offices
    .map((office) => {
      office.position ??= position;
      return { office, metres: metresBetween(office.position, position) };
    })
    .toSorted((one, other) => one.metres - other.metres);
  const within = (limit: number) => found.filter(({ metres }) => metres <= limit).map(({ office }) => office);
  return { here: within(reach), near: within(vicinity), closest: found[0] };
}

/** An empty list of ids allows every office. */
export function officesOf(company: Company, ids: string[]) {
  return ids.length === 0 ? company.workplaces : company.workplaces.filter(({ id }) => ids.includes(id));
}

export function distanceText(metres: number) {
  return metres < 1000 ? `${Math.round(metres / 10) * 10} m` : `${Math.round(metres / 1000)} km`;
}
