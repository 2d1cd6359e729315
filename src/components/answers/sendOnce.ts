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
