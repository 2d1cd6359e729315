import { faceOwnerQuery, rosterEmployeesQuery } from '@/api/documents/attendance';
import { isLost } from '@/api/errors';
import { isRecordedSince } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { FaceCaptureResult } from '@/platform/face';
import type { Finding, FlowContext } from './flow';
import { type ActionType, greetAtKiosk } from './kiosk';
import { askService } from './service';

// Whoever turns away from a kiosk without having been told "recorded" believes that nothing was.

const askForOwner = async ({ data: file, mime: extension }: FaceCaptureResult) =>
  (await askService(faceOwnerQuery, { face: { file, extension } })).requestFromRoster?.user;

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

interface Owner {
  id: string | null;
  name: string | null;
}

async function rosterRowOf({ id, name }: Owner) {
  const { roasterEmployees } = await askService(rosterEmployeesQuery, { first: 50, page: 1, name });
  return withoutGaps(roasterEmployees?.data).find(({ employee_id }) => employee_id === id);
}

type RosterRow = NonNullable<Awaited<ReturnType<typeof rosterRowOf>>>;
type Line = NonNullable<NonNullable<RosterRow['details']>[number]>;

const isAtWork = ({ sign_in_time, sign_out_time }: Line) => Boolean(sign_in_time) && !sign_out_time;

const isOpen = ({ show_in_out }: Line) => show_in_out === 'sign_in' || show_in_out === 'clockIn';

/** Whether the shifts stand as they do after such a step, and it was taken since then. */
const wasTaken = (type: ActionType, lines: Line[], since: number) =>
  type === 'IN'
    ? lines.some((line) => isAtWork(line) && isRecordedSince(line.sign_in_time, since)) && !lines.some(isOpen)
    : !lines.some(isAtWork) && lines.some((line) => isRecordedSince(line.sign_out_time, since));

type BreakType = 'BREAK IN' | 'BREAK OUT';

/** Only of a running break the roster tells when it began. */
const isBreakAsWished = (type: BreakType, { onBreak, breakDetails }: RosterRow, since: number) =>
  type === 'BREAK IN' ? isRecordedSince(breakDetails?.breakInTime, since) : !onBreak;

/** An attempt whose answer was lost. The face that was sent tells whose it was. */
interface Lost {
  type: ActionType | BreakType;
  face: FaceCaptureResult;
  at: number;
}

/** For so long somebody may come back to try again: the service refuses what it has recorded by then. */
const MEMORY = 10 * 60_000;

let lost: Lost[] = [];

/** When this person's last attempt at such a step was lost, and who they are; nothing where none was. */
async function lostAttemptOf(face: FaceCaptureResult, type: Lost['type']) {
  lost = lost.filter(({ at }) => Date.now() - at < MEMORY);
  const alike = lost.filter((attempt) => attempt.type === type).reverse();
  const present = alike.find((attempt) => attempt.face === face);
  // The queue waits: one answer takes as long as all of them.
  const others = present ? [] : alike.map((attempt) => ownerOf(attempt.face).catch(() => undefined));
  const person = alike.length > 0 ? await ownerOf(face) : undefined;
  if (!person) return undefined;
  const ids = (await Promise.all(others)).map((owner) => owner?.id);
  const attempt = present ?? alike[ids.indexOf(person.id)];
  return attempt && { attempt, person };
}

/**
 * Sends a step at a kiosk, and looks at the roster when it fails: one that was taken all the same succeeds, also for whoever
 * comes back and is refused because of it. Answers then whose it is.
 */
export async function sendOrFind<Answer>(
  { type, face }: Omit<Lost, 'at'>,
  send: () => Promise<Answer>,
  stands: (row: RosterRow, since: number) => boolean,
): Promise<{ answer: Answer } | { found: Owner }> {
  const at = Date.now();
  try {
    return { answer: await send() };
  } catch (error) {
    if (isLost(error)) lost.push({ type, face, at });
    const own = await lostAttemptOf(face, type).catch(() => undefined);
    const row = own && (await rosterRowOf(own.person).catch(() => undefined));
    if (!own || !row || !stands(row, own.attempt.at)) throw error;
    lost = lost.filter((known) => known !== own.attempt);
    return { found: own.person };
  }
}

/** The same for a sign-in or sign-out. `isMeant` knows the shift, where one was chosen. */
export const sendAtKiosk =
  <Variables>(
    type: ActionType,
    send: Finding<FlowContext<Variables>>,
    isMeant: (line: Line, variables: Variables) => boolean,
  ): Finding<FlowContext<Variables>> =>
  async (context, attempt) => {
    const { isQuickRoster, isByFace, face, variables } = context;
    if (!isQuickRoster || !face) return send(context, attempt);
    const sent = await sendOrFind(
      { type, face },
      async () => send(context, attempt),
      ({ details }, since) => {
        const meant = withoutGaps(details).filter((line) => isByFace || isMeant(line, variables));
        return wasTaken(type, meant, since);
      },
    );
    if ('answer' in sent) return sent.answer;
    greetAtKiosk(context, type, sent.found.name);
    if (isByFace) attempt.handleShowMessage();
    return undefined;
  };

/** The same for a break. */
export const sendBreakAtKiosk = (type: BreakType, face: FaceCaptureResult, send: () => Promise<unknown>) =>
  sendOrFind({ type, face }, send, (row, since) => isBreakAsWished(type, row, since));
