import { client } from '../client';
import {
  checkInMutation,
  checkInOutsQuery,
  checkOutMutation,
  verifyCheckInOutlocationQuery,
} from '../documents/check-ins';
import type { VariablesOf } from '../graphql';

type CheckInInput = NonNullable<VariablesOf<typeof checkInMutation>['input']>;
type CheckOutInput = NonNullable<VariablesOf<typeof checkOutMutation>['input']>;

/** Check-ins take positions as texts. */
interface Place {
  lng?: number | null;
  lat?: number | null;
}

export const asText = (value: number | null | undefined) =>
  typeof value === 'number' ? String(value) : value;

const positionTexts = ({ lng, lat }: Place) => ({ lng: asText(lng), lat: asText(lat) });

/** 1 for a position that another program invented; null where the caller doesn't say. */
const mockedFlag = (mocked: boolean | null | undefined) => (mocked === undefined ? null : Number(mocked));

export const gqlFetchCheckInOuts = () => client.query({ query: checkInOutsQuery });

interface PlaceQuestion extends Place {
  type: 'check_in' | 'check_out';
  /** Set for users with flexible hours, who have root fields of their own. */
  isAuthFlex?: boolean;
}

export const verifyCheckInOutlocation = ({ type, isAuthFlex = false, ...place }: PlaceQuestion) =>
  client.query({
    query: verifyCheckInOutlocationQuery,
    variables: { input: { ...positionTexts(place), type }, isAuthFlex },
  });

interface Attempt extends Place {
  locationMocked?: boolean | null;
  /** How surely the photo shows a living person. */
  liveness?: number | null;
  isAuthFlex?: boolean;
}

export interface CheckInAttempt
  extends Attempt,
    Pick<
      CheckInInput,
      | 'sign_in_id'
      | 'location_id'
      | 'sub_location_id'
      | 'description'
      | 'validate_against_location'
      | 'face'
      | 'checkIn_form_answers'
    > {
  attachments?: CheckInInput['checkin_files'];
  projectId?: string | number | null;
}

export function checkIn({ sign_in_id, isAuthFlex = false, ...attempt }: CheckInAttempt) {
  const record = {
    ...positionTexts(attempt),
    location_id: attempt.location_id,
    sub_location_id: attempt.sub_location_id,
    description: attempt.description,
    validate_against_location: attempt.validate_against_location,
    face: attempt.face,
    mocked_location_in: mockedFlag(attempt.locationMocked),
    liveness_ratio_in: asText(attempt.liveness),
    checkin_files: attempt.attachments,
    checkIn_form_answers: attempt.checkIn_form_answers,
    project_id: attempt.projectId ? Number(attempt.projectId) : null,
  };
  return client.mutate({
    mutation: checkInMutation,
    variables: {
      input: { ...record, sign_in_id },
      flexInput: { ...record, clockin_id: sign_in_id },
      isAuthFlex,
    },
  });
}

export interface CheckOutAttempt
  extends Attempt,
    Pick<
      CheckOutInput,
      | 'check_in_id'
      | 'location_id'
      | 'sub_location_id'
      | 'description'
      | 'validate_against_location'
      | 'face'
      | 'checkOut_form_answers'
    > {
  attachments?: CheckOutInput['checkout_files'];
}

export function checkOut({ isAuthFlex = false, ...attempt }: CheckOutAttempt) {
  const input: CheckOutInput = {
    ...positionTexts(attempt),
    check_in_id: attempt.check_in_id,
    location_id: attempt.location_id,
    sub_location_id: attempt.sub_location_id,
    description: attempt.description,
    validate_against_location: attempt.validate_against_location,
    face: attempt.face,
    mocked_location_out: mockedFlag(attempt.locationMocked),
    liveness_ratio_out: asText(attempt.liveness),
    checkout_files: attempt.attachments,
    checkOut_form_answers: attempt.checkOut_form_answers,
  };
  return client.mutate({ mutation: checkOutMutation, variables: { input, flexInput: input, isAuthFlex } });
}
