import type { CheckInProfile } from './checkInTypes';

/** Whether a check-in or check-out needs a photo: the company's rule for check-ins decides alone where there is one. */
export function needsFace(kind: 'in' | 'out', { attendance_profile, employee }: CheckInProfile) {
  if (attendance_profile?.checkin_setting_id) {
    return Boolean(attendance_profile.checkInSetting?.[`face_recognition_${kind}`]);
  }
  const signIn = employee?.getTodaySignIn;
  const timing = signIn?.work_timing;
  // The mark may come as a text.
  const isRemote = Boolean(Number(signIn?.from_home));
  return Boolean(isRemote ? timing?.home_face_rekognition : timing?.face_rekognition);
}
