/** How long the quickest of several tries took, in milliseconds: the machine may be busy with other scenarios. */
export async function quickestOf(...tries: (() => Promise<unknown>)[]) {
  const durations: number[] = [];
  for (const attempt of tries) {
    const begun = performance.now();
    await attempt();
    durations.push(performance.now() - begun);
  }
  return Math.min(...durations);
}
