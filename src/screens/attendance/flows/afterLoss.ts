import { isLost } from '@/api/errors';
import { isRecordedSince } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { Unanswered } from './answers';
import type { Employee, FlowContext, Sending } from './flow';
import { type ActionType, greet, type RecordedStep } from './kiosk';
import { employeeOf, type Line, type RosterRow, rosterRowOf, type Who } from './whose';

// Whoever turns away from a shared device without having been told "recorded" believes that nothing was.

const isAtWork = ({ sign_in_time, sign_out_time }: Line) => Boolean(sign_in_time) && !sign_out_time;

const isOpen = ({ show_in_out }: Line) => show_in_out === 'sign_in' || show_in_out === 'clockIn';

/** Whether the shifts stand as they do after such a step, and it was taken since then. */
const wasTaken = (type: ActionType, lines: Line[], since: number) =>
  type === 'IN'
    ? lines.some((line) => isAtWork(line) && isRecordedSince(line.sign_in_time, since)) && !lines.some(isOpen)
    : !lines.some(isAtWork) && lines.some((line) => isRecordedSince(line.sign_out_time, since));

type BreakType = 'BREAK IN' | 'BREAK OUT';

/** The roster may tell of a break that is over, too. */
const isBreakAsWished = (type: BreakType, { onBreak, breakDetails }: RosterRow, since: number) =>
  type === 'BREAK IN' ? Boolean(onBreak) && isRecordedSince(breakDetails?.breakInTime, since) : !onBreak;

/** A step that was sent. On a kiosk the face tells whose it was. */
interface Sent {
  type: RecordedStep;
  who: Who;
  at: number;
  endedAt?: number;
  /** The answer never came. */
  isLost?: boolean;
  isRecorded: Promise<boolean>;
}

/** For so long somebody may come back to try again: the service refuses what it has recorded by then. */
const MEMORY = 10 * 60_000;

let known: Sent[] = [];

function remember(sent: Sent) {
  known = [...known.filter(({ at }) => Date.now() - at < MEMORY), sent];
}

/** When this person's last attempt at such a step was lost, and who they are; nothing where none was. */
async function lostAttemptOf({ type, who }: Sent) {
  const alike = known.filter((sent) => sent.isLost && sent.type === type).reverse();
  const present = alike.find((sent) => sent.who === who);
  // The queue waits: one answer takes as long as all of them.
  const others = present ? [] : alike.map((sent) => employeeOf(sent.who).catch(() => undefined));
  const person = alike.length > 0 ? await employeeOf(who) : undefined;
  if (!person) return undefined;
  const ids = (await Promise.all(others)).map((owner) => owner?.id);
  const attempt = present ?? alike[ids.indexOf(person.id)];
  return attempt && { attempt, person };
}

/** Whether the same person has tried twice at a time, and the other attempt is the one that counts. */
async function isRecordedBeside(own: Sent) {
  const others = known.filter(
    (sent) => sent !== own && sent.type === own.type && (sent.endedAt ?? own.at) >= own.at,
  );
  if (others.length === 0) return false;
  const idOf = ({ who }: Sent) => employeeOf(who).then((person) => person?.id);
  const ids = await Promise.all([own, ...others].map((sent) => idOf(sent).catch(() => undefined)));
  const [ownId, ...otherIds] = ids;
  const twins = others.filter((_, place) => ownId && otherIds[place] === ownId);
  return (await Promise.all(twins.map((sent) => sent.isRecorded))).includes(true);
}

/**
 * Sends a step at a shared device, which is recorded where `send` answers nothing. When it fails, the roster tells: one that
 * was taken all the same succeeds, also for whoever comes back and is refused because of it. Answers then whose it is, unless
 * they have been told.
 */
async function sendOrFind<Answer>(
  { type, who }: Pick<Sent, 'type' | 'who'>,
  send: () => Promise<Answer>,
  stands: (row: RosterRow, since: number) => boolean,
): Promise<{ answer: Answer } | { found?: Employee }> {
  const sending = send();
  const isRecorded = sending.then(
    (answer) => answer === undefined,
    () => false,
  );
  const own: Sent = { type, who, at: Date.now(), isRecorded };
  remember(own);
  try {
    return { answer: await sending };
  } catch (error) {
    own.isLost = isLost(error);
    if (await isRecordedBeside(own)) return {};
    /** Only who has looked can say that nothing was recorded. */
    const tellUnseen = (reason: unknown): undefined => {
      if (error instanceof Unanswered) throw reason;
    };
    const lost = await lostAttemptOf(own).catch(tellUnseen);
    const row = lost && (await rosterRowOf(lost.person).catch(tellUnseen));
    if (!lost || !row || !stands(row, lost.attempt.at)) throw error;
    lost.attempt.isLost = false;
    return { found: lost.person };
  } finally {
    own.endedAt = Date.now();
    // No face is kept for longer than it may be of use.
    if (known.every(({ endedAt }) => endedAt)) known = known.filter((sent) => sent.isLost);
  }
}

/** The same for a sign-in or sign-out. `isMeant` knows the shift, where one was chosen. */
export const sendSurely =
  <Variables>(
    type: ActionType,
    send: Sending<FlowContext<Variables>>,
    isMeant: (line: Line, variables: Variables) => boolean,
  ): Sending<FlowContext<Variables>> =>
  async (context, attempt) => {
    const { isQuickRoster, isByFace, face, variables, whose, day } = context;
    const who = isQuickRoster ? face : whose;
    if (!who) return send(context, attempt);
    const sent = await sendOrFind(
      { type, who },
      async () => send(context, attempt),
      ({ details, workType }, since) => {
        const lines = withoutGaps(details);
        const meant = lines.filter((line) => isByFace || isMeant(line, variables));
        if (type === 'IN' || workType !== 'flex' || meant.length > 0) return wasTaken(type, meant, since);
        // On flexible hours the roster tells only of a clock-in that is open, and of none of another day.
        return Boolean(day) && lines.some(({ actual_date }) => actual_date === day);
      },
    );
    if ('answer' in sent) return sent.answer;
    if (sent.found) greet(type, sent.found.name, face);
    return undefined;
  };

/** The same for a break; answers whose it is where that had to be found out. */
export async function sendBreakSurely(type: BreakType, who: Who, send: () => Promise<void>) {
  const sent = await sendOrFind({ type, who }, send, (row, since) => isBreakAsWished(type, row, since));
  return 'found' in sent ? sent.found : undefined;
}
