import { client } from '../../../api/client';
import { getOpenCheckinFormData } from '../../../api/documents/check-ins';
import { captureFace } from '../../../platform/face';
import type { Position } from '../../../platform/position';
import type { Draft } from './openCheckIn';

/** Fetches what the company asks, and takes a photo where it wants one; nothing without that photo. */
export async function prepareDraft(position: Position): Promise<Draft | null> {
  const { data } = await client.query({ query: getOpenCheckinFormData });
  const rules = data?.profile?.attendance_profile;
  const draft = { position, form: rules?.openCheckInForm };
  if (!rules?.require_face_recognition_for_open_checkin) return draft;

  const face = await captureFace().catch(() => null);
  return face && { ...draft, face };
}
