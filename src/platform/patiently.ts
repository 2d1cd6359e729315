import { withinTime } from './withinTime';

const PATIENCE = 10_000;

/** Asks again what a device may fail to answer for a moment, unless that has taken ten seconds. */
export async function patiently<Answer>(
  ask: () => Promise<Answer>,
  pauses = [100, 500, 2000],
  begunAt = Date.now(),
): Promise<Answer> {
  try {
    return await withinTime(ask(), PATIENCE, 'The device does not answer');
  } catch (error) {
    console.log('The device has failed', error);
    const [pause, ...later] = pauses;
    if (pause === undefined || Date.now() - begunAt >= PATIENCE) throw error;
    await new Promise<void>((resolve) => setTimeout(resolve, pause));
    return patiently(ask, later, begunAt);
  }
}
