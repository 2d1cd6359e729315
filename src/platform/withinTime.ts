/** The result of a step of the device, or a failure when it takes longer. */
export function withinTime<Result>(
  step: Promise<Result>,
  milliseconds: number,
  message: string,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), milliseconds);
  });
  return Promise.race([step, late]).finally(() => clearTimeout(timer));
}
