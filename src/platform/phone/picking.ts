import { preparing } from '../preparing';
import { withinTime } from '../withinTime';

/** Nobody waits for longer to send what they have. */
const PATIENCE = 2 * 60_000;

/** Marks the time in which somebody picks a file: the program for it may close before it has fetched that from the cloud. */
export function picking<Answer>(answer: Promise<Answer>) {
  preparing(withinTime(answer, PATIENCE, 'No file has come yet')).catch(() => {});
  return answer;
}
