import { isLost } from '../../api/errors';

/**
 * Sends a change and answers what came of it. After a lost answer `find` looks whether it was made all the same: whoever sent
 * it again would make it twice.
 */
export async function sendOnce<Made>(
  send: () => Promise<Made>,
  find: () => Promise<Made | undefined>,
): Promise<Made> {
  try {
    return await send();
  } catch (error) {
    const made = isLost(error) ? await find().catch(() => undefined) : undefined;
    if (made === undefined) throw error;
    return made;
  }
}

interface Named {
  id: string | null;
}

/**
 * The same for something new among others of its kind: what was there before is not what was sent. Where they can't be listed,
 * a lost answer stays lost.
 */
export async function sendNew<Made extends Named>(send: () => Promise<Made>, list: () => Promise<Made[]>) {
  const before = await list().catch(() => undefined);
  if (!before) return send();
  const known = before.map(({ id }) => id);
  return sendOnce(send, async () => (await list()).find(({ id }) => !known.includes(id)));
}
