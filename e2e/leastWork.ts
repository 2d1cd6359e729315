import type { Device } from './device';

/** The processor's work for the easiest of several tries, in milliseconds: unlike their time it hardly depends on what else runs. */
export async function leastWorkOf(device: Device, ...tries: (() => Promise<unknown>)[]) {
  const works: number[] = [];
  for (const attempt of tries) {
    const before = await device.work();
    await attempt();
    works.push((await device.work()) - before);
  }
  return Math.min(...works);
}
