import { faceOwnerQuery, rosterEmployeesQuery } from '@/api/documents/attendance';
import { isLost } from '@/api/errors';
import { askService } from '@/components/answers/askService';
import { isRecordedSince } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { FaceCaptureResult } from '@/platform/face';
import type { Finding, FlowContext } from './flow';
import { type ActionType, greetAtKiosk } from './kiosk';

// Whoever turns away from a kiosk without having been told "recorded" believes that nothing was.

async function ownerOf({ data: file, mime: extension }: FaceCaptureResult) {
  return (await askService(faceOwnerQuery, { face: { file, extension } })).requestFromRoster?.user;
}

async function shiftsOf({ id, name }: { id: string | null; name: string | null }) {
  const { roasterEmployees } = await askService(rosterEmployeesQuery, { first: 50, page: 1, name });
  const row = withoutGaps(roasterEmployees?.data).find(({ employee_id }) => employee_id === id);
  return withoutGaps(row?.details);
}

type Line = Awaited<ReturnType<typeof shiftsOf>>[number];

const isAtWork = ({ sign_in_time, sign_out_time }: Line) => Boolean(sign_in_time) && !sign_out_time;

const isOpen = ({ show_in_out }: Line) => show_in_out === 'sign_in' || show_in_out === 'clockIn';

/** Whether the shifts stand as they do after such a step, and it was taken since then. */
const wasTaken = (type: ActionType, lines: Line[], since: number) =>
  type === 'IN'
    ? lines.some((line) => isAtWork(line) && isRecordedSince(line.sign_in_time, since)) && !lines.some(isOpen)
    : !lines.some(isAtWork) && lines.some((line) => isRecordedSince(line.sign_out_time, since));

/** An attempt whose answer was lost. The face that was sent tells whose it was. */
interface Lost {
  type: ActionType;
  face: FaceCaptureResult;
  at: number;
}

/** For so long somebody may come back to try again: the service refuses what it has recorded by then. */
const MEMORY = 10 * 60_000;

let lost: Lost[] = [];

/** When this person's last attempt at such a step was lost, and who they are; nothing where none was. */
async function lostAttemptOf(face: FaceCaptureResult, type: ActionType) {
  lost = lost.filter(({ at }) => Date.now() - at < MEMORY);
  const alike = lost.filter((attempt) => attempt.type === type);
  const person = alike.length > 0 ? await ownerOf(face) : undefined;
  if (!person) return undefined;
  for (const attempt of alike.reverse()) {
    const isOwn = attempt.face === face || (await ownerOf(attempt.face))?.id === person.id;
    if (isOwn) return { attempt, person };
  }
  return undefined;
}

/**
 * Sends, and looks at the roster when a kiosk gets no answer: a step that was recorded all the same is told as such, also to
 * whoever comes back and is refused because of it. `isMeant` knows the shift, where one was chosen.
 */
export const sendAtKiosk =
  <Variables>(
    type: ActionType,
    send: Finding<FlowContext<Variables>>,
    isMeant: (line: Line, variables: Variables) => boolean,
  ): Finding<FlowContext<Variables>> =>
  async (context, attempt) => {
    const { isQuickRoster, isByFace, face, variables } = context;
    const at = Date.now();
    try {
      return await send(context, attempt);
    } catch (error) {
      if (!isQuickRoster || !face) throw error;
      if (isLost(error)) lost.push({ type, face, at });
      const own = await lostAttemptOf(face, type).catch(() => undefined);
      const shifts = own && (await shiftsOf(own.person).catch(() => undefined));
      const meant = shifts?.filter((line) => isByFace || isMeant(line, variables));
      if (!own || !meant || !wasTaken(type, meant, own.attempt.at)) throw error;
      lost = lost.filter((known) => known !== own.attempt);
      greetAtKiosk(context, type, own.person.name);
      if (isByFace) attempt.handleShowMessage();
      return undefined;
    }
  };
