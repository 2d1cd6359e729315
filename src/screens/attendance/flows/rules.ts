import type {
  GET_CLOCK_IN_INFO,
  GET_CLOCK_OUT_INFO,
  getSignInInfo,
  getSignOutInfo,
} from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import type { Facts } from './flow';
import { settlePlace } from './places';

// What the service's rules ask of an attempt, before anything is sent.

type Info<Document> = ResultOf<Document> | undefined;

export function signInRules(info: Info<typeof getSignInInfo>): Facts {
  const rules = info?.signInInfo;
  return {
    ...settlePlace(rules?.allowedSpacesWithSubLocations),
    hasRequests: Boolean(rules?.hasRelatedLeavesOrPermissions),
    hasRemoteRequest: Boolean(rules?.from_home),
    skipFace: !rules?.face_rekognition,
    skipFaceAtHome: !(rules?.face_rekognition && rules.home_face_rekognition),
    mayCheckIn: Boolean(info?.profile?.attendance_profile?.allow_multiple_check_ins),
  };
}

export function signOutRules(info: Info<typeof getSignOutInfo>): Facts {
  const rules = info?.signOutInfo;
  // The mark may come as a text.
  const isRemote = Boolean(Number(rules?.signInOut?.from_home));
  const needsFace = isRemote ? rules?.home_face_rekognition : rules?.face_rekognition;
  return {
    ...settlePlace(rules?.allowedSpacesWithSubLocations),
    isEarlySignOut: !rules?.work_hours_exceeded,
    skipFace: !needsFace,
  };
}

/** Whoever chooses a place isn't asked about remote work. */
export function clockInRules(info: Info<typeof GET_CLOCK_IN_INFO>): Facts {
  const rules = info?.get_clock_in_info;
  const place = settlePlace(rules?.allowedSpacesWithSubLocations);
  return {
    ...place,
    hasRemoteRequest: Boolean(rules?.from_home) && !place.withWorkplace,
    skipFace: !rules?.face_rekognition,
    skipFaceAtHome: !rules?.home_face_rekognition,
  };
}

/** Remote work ends without a photo, unless a place is to be chosen. */
export function clockOutRules(info: Info<typeof GET_CLOCK_OUT_INFO>): Facts {
  const rules = info?.get_clock_out_info;
  const place = settlePlace(rules?.allowedSpacesWithSubLocations);
  const needsFace = rules?.face_rekognition && (place.withWorkplace || !rules.from_home);
  return { ...place, skipFace: !needsFace };
}
