/** In milliseconds and points. */
export const DOUBLE_PRESS = { time: 800, distance: 30 };

/** What opens under a finger may be the choice that it knows: it only marks something, so a quick one counts sooner. */
const QUICK_CHOICE = 550;

/** Who still presses after that long, in milliseconds, means what stands there now. */
const PATIENCE = 2000;

/** The id of a window that takes no press yet: what meets it has met nothing. */
export const DEAF_WINDOW = 'deaf-window';

export interface Press {
  at: number;
  x: number;
  y: number;
  /** What was pressed, and how it read at that moment; null where nothing takes a press, or not yet. */
  control: object | null;
  name: string;
  /** Whether it only marks one of several choices, or a box. */
  isChoice?: boolean;
  /** Whether it is the second of a double press, where the device itself tells. */
  isSecond?: boolean;
}

const isSecondOf = (first: Press, press: Press) =>
  press.at - first.at < (press.isChoice ? QUICK_CHOICE : DOUBLE_PRESS.time) &&
  Math.hypot(press.x - first.x, press.y - first.y) < DOUBLE_PRESS.distance;

/**
 * The second press of a double one was meant for what the first one met. Whatever has come to stand there since, or reads
 * otherwise by now, must not take it. Who goes on pressing at once has still not looked. A press that met nothing is no first
 * one: whoever was too early for a question answers it with the next.
 */
export function strayPresses() {
  let last: Press | undefined;
  let counted = 0;

  return function isStray(press: Press) {
    const { isSecond = last !== undefined && isSecondOf(last, press) } = press;
    const isSame = press.control === last?.control && press.name === last.name;
    const isLate = press.at - counted >= PATIENCE;
    if (last && isSecond && !isSame && !isLate) {
      last = { ...press, control: last.control, name: last.name };
      return true;
    }
    counted = press.at;
    last = press.control ? press : undefined;
    return false;
  };
}
