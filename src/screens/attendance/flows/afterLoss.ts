import { faceOwnerQuery, rosterEmployeesQuery } from '../../../api/documents/attendance';
import { isLost } from '../../../api/errors';
import { askService } from '../../../components/answers/askService';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { FaceCaptureResult } from '../../../platform/face';
import type { Finding, FlowContext } from './flow';
import { type ActionType, greetAtKiosk } from './kiosk';

// Whoever turns away from a kiosk without having been told "recorded" believes that nothing was.

async function dayAtKiosk({ data: file, mime: extension }: FaceCaptureResult) {
  const { requestFromRoster } = await askService(faceOwnerQuery, { face: { file, extension } });
  const { id, name } = requestFromRoster?.user ?? {};
  const { roasterEmployees } = await askService(rosterEmployeesQuery, { first: 50, page: 1, name });
  const row = withoutGaps(roasterEmployees?.data).find(({ employee_id }) => employee_id === id);
  return { name, lines: withoutGaps(row?.details) };
}

type Line = Awaited<ReturnType<typeof dayAtKiosk>>['lines'][number];

const isAtWork = ({ sign_in_time, sign_out_time }: Line) => Boolean(sign_in_time) && !sign_out_time;

const isOpen = ({ show_in_out }: Line) => show_in_out === 'sign_in' || show_in_out === 'clockIn';

/** Whether the shifts stand as they do after such a step. */
const wasTaken = (type: ActionType, lines: Line[]) =>
  type === 'IN'
    ? lines.some(isAtWork) && !lines.some(isOpen)
    : !lines.some(isAtWork) && lines.some(({ sign_out_time }) => sign_out_time);

/** For so long after a lost answer somebody may come back to try again: the service refuses what it has recorded by then. */
const MEMORY = 10 * 60_000;

let lostAt = -MEMORY;

/**
 * Sends, and looks at the roster when a kiosk gets no answer: a step that was recorded all the same is told as such.
 * `isMeant` knows the shift, where one was chosen.
 */
export const sendAtKiosk =
  <Variables>(
    type: ActionType,
    send: Finding<FlowContext<Variables>>,
    isMeant: (line: Line, variables: Variables) => boolean,
  ): Finding<FlowContext<Variables>> =>
  async (context, attempt) => {
    const { isQuickRoster, isByFace, face, variables } = context;
    try {
      return await send(context, attempt);
    } catch (error) {
      if (!isQuickRoster || !face) throw error;
      if (isLost(error)) lostAt = Date.now();
      if (Date.now() - lostAt > MEMORY) throw error;
      const day = await dayAtKiosk(face).catch(() => undefined);
      const lines = day?.lines.filter((line) => isByFace || isMeant(line, variables));
      if (!day || !lines || !wasTaken(type, lines)) throw error;
      greetAtKiosk(context, type, day.name);
      if (isByFace) attempt.handleShowMessage();
      return undefined;
    }
  };
