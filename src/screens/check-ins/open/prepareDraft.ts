import { client } from '@/api/client';
import { getOpenCheckinFormData } from '@/api/documents/check-ins';
import { captureFace, isCancelled } from '@/foundation/face';
import type { Position } from '@/platform/position';
import type { Draft } from './openCheckIn';

const photoUnlessCancelled = () =>
  captureFace().catch((error) => {
    if (isCancelled(error)) return null;
    throw error;
  });

/**
 * Fetches what the company asks, and takes a photo where it wants one; nothing when the user takes none, or looks at something else
 * by then.
 */
export async function prepareDraft(position: Position, isInView: () => boolean): Promise<Draft | null> {
  const { data } = await client.query({ query: getOpenCheckinFormData });
  if (!isInView()) return null;
  const rules = data?.profile?.attendance_profile;
  const draft = { position, form: rules?.openCheckInForm };
  if (!rules?.require_face_recognition_for_open_checkin) return draft;

  const face = await photoUnlessCancelled();
  return face && isInView() ? { ...draft, face } : null;
}
