import type { Company, Mark, Position, Shift, Workplace } from '../company';
import { distanceText, officesAround, officesOf } from './places';

/** What a device sends along with a sign-in, sign-out, clock-in or clock-out. */
interface Stamp {
  position: Position | undefined;
  isMocked: boolean;
  /** The user insists, or the device need not say where it is. */
  skipsPosition: boolean;
  /** Remote work has no workplace. */
  isRemote: boolean | undefined;
  workplaceId?: string | null;
  placeId?: string | null;
  face?: { file?: string | null; extension?: string | null } | null;
  needsFace: boolean | undefined;
}

/** How a flow words its refusals: those of the position can be a question. */
interface Refusals {
  elsewhere(reason: string): Error;
  rule(reason: string): Error;
}

type Place = Pick<Mark, 'workplaceId' | 'placeId' | 'isElsewhere'>;

/** Several places that fit are for the user to choose from. */
function placeOf(
  company: Company,
  shift: Shift | undefined,
  { isRemote, position, skipsPosition, workplaceId, placeId }: Stamp,
  refusals: Refusals,
): Place | Workplace[] {
  if (isRemote) return {};
  if (!position) {
    if (!skipsPosition) throw refusals.elsewhere('Your position is unknown');
    return { workplaceId: workplaceId ?? undefined, placeId: placeId ?? undefined };
  }
  const allowedIds = shift?.workplaceIds ?? [];
  const { here, closest } = officesAround(officesOf(company, allowedIds), position);
  const fitting = workplaceId ? here.filter(({ id }) => id === workplaceId) : here;
  const [office] = fitting;
  if (!office) {
    if (allowedIds.length === 0 && !workplaceId) return {};
    if (skipsPosition) return { isElsewhere: true };
    throw refusals.elsewhere(
      closest
        ? `You are ${distanceText(closest.metres)} from ${closest.office.name}`
        : 'You have no workplace',
    );
  }
  const place = office.places.find(({ id }) => id === placeId);
  if (fitting.length > 1 || (!place && office.places.length > 1)) return fitting;
  return { workplaceId: office.id, placeId: place?.id ?? office.places[0]?.id };
}

/** Checks position, place and face, in this order; answers what to record, or the places to choose from. */
export function markOf(
  company: Company,
  shift: Shift | undefined,
  stamp: Stamp,
  refusals: Refusals,
): Mark | Workplace[] {
  if (stamp.isMocked && company.refusesMockedPositions) throw refusals.rule('Fake locations are not allowed');
  const place = placeOf(company, shift, stamp, refusals);
  if (Array.isArray(place)) return place;
  const face = company.keepInlineFile('face', stamp.face);
  if (stamp.needsFace && !face) throw refusals.rule('A photo of your face is required');
  return { at: company.now(), position: stamp.position, faceId: face?.id, ...place };
}

export function positionOf({ lat, lng }: { lat?: number | null; lng?: number | null }): Position | undefined {
  return typeof lat === 'number' && typeof lng === 'number' ? { lat, lng } : undefined;
}

/** The offices at a position where a shift may be worked. */
export function officesHere(company: Company, shift: Shift | undefined, position: Position | undefined) {
  if (!shift || !position) return [];
  return officesAround(officesOf(company, shift.workplaceIds), position).here;
}
