import { faceOwnerQuery, rosterEmployeesQuery } from '@/api/documents/attendance';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { FaceCaptureResult } from '@/platform/face';
import type { Employee } from './flow';
import { askUnlessLoggedOut } from './service';

// Whom a shared device records, and how their day stands.

/** Somebody on the roster, or whoever has this face. */
export type Who = Employee | FaceCaptureResult;

const askForOwner = async ({ data: file, mime: extension }: FaceCaptureResult) =>
  (await askUnlessLoggedOut(faceOwnerQuery, { face: { file, extension } })).requestFromRoster?.user;

const owners = new WeakMap<FaceCaptureResult, ReturnType<typeof askForOwner>>();

/** Whose face it is: asked once, unless the answer fails. */
function ownerOf(face: FaceCaptureResult) {
  const known = owners.get(face);
  if (known) return known;
  const asked = askForOwner(face);
  owners.set(face, asked);
  asked.catch(() => owners.delete(face));
  return asked;
}

export const employeeOf = async (who: Who) => ('data' in who ? ownerOf(who) : who);

export async function rosterRowOf({ id, name }: Employee) {
  const { roasterEmployees } = await askUnlessLoggedOut(rosterEmployeesQuery, { first: 50, page: 1, name });
  return withoutGaps(roasterEmployees?.data).find(({ employee_id }) => employee_id === id);
}

export type RosterRow = NonNullable<Awaited<ReturnType<typeof rosterRowOf>>>;
export type Line = NonNullable<NonNullable<RosterRow['details']>[number]>;
