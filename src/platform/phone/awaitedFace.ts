import { PATIENCE } from '../face';
import { storage } from '../storage';

/** Stored while Android's camera is open for a face: a picture may also be wanted for something else. */
export const AWAITED = 'face_awaited';

/** Whether somebody was photographed just now, or still is, whose face `faceOnReturn` has yet to find. */
export const isFaceAwaited = async () => Date.now() - Number(await storage.getItem(AWAITED)) < PATIENCE;
