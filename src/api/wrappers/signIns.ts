import { client } from '../client';
import {
  getSignInInfo,
  getSignOutInfo,
  gqlRoster,
  signInMutation,
  signOutMutation,
} from '../documents/attendance';
import type { VariablesOf } from '../graphql';
import { asText } from './check-ins';

/** Whom a kiosk or a supervisor signs in or out; nobody where users do it for themselves. */
export interface Signer {
  user_id?: string | null;
}

export const gqlSignInInfo = ({ user_id }: Signer = {}) =>
  client.query({ query: getSignInInfo, variables: { userId: user_id } });

export const gqlSignOutInfo = ({ user_id }: Signer = {}) =>
  client.query({ query: getSignOutInfo, variables: { userId: user_id } });

/** A photo in base64 with its type, be it "image/jpeg" or the bare "jpeg". */
export interface Photo {
  data: string;
  mime: string;
}

export interface SignAttempt extends Signer {
  lng?: number;
  lat?: number;
  image?: Photo | null;
  skip_location_validation?: number;
  /** How surely the photo shows a living person. */
  liveness?: number | null;
  /** Whether another program invented the position; absent where the device can't tell. */
  mocked?: boolean | null;
}

const signVariables = ({ lng, lat, image, user_id, mocked, liveness, ...attempt }: SignAttempt) => ({
  lng,
  lat,
  face: image?.data ?? null,
  extension: image?.mime.split('/').at(-1) ?? null,
  userId: user_id || undefined,
  skip_location_validation: attempt.skip_location_validation,
  liveness: asText(liveness),
  mocked: mocked == null ? mocked : Number(mocked),
});

export type SignInAttempt = SignAttempt & Pick<VariablesOf<typeof signInMutation>, 'from_home'>;

export const gqlCreateSignIn = ({ from_home, ...attempt }: SignInAttempt) =>
  client.mutate({ mutation: signInMutation, variables: { ...signVariables(attempt), from_home } });

export type SignOutAttempt = SignAttempt &
  Pick<VariablesOf<typeof signOutMutation>, 'skip_early_sign_out_validation'>;

export const gqlCreateSignOut = ({ skip_early_sign_out_validation, ...attempt }: SignOutAttempt) =>
  client.mutate({
    mutation: signOutMutation,
    variables: { ...signVariables(attempt), skip_early_sign_out_validation },
  });

export const gqlFetchRoster = ({ page, name }: VariablesOf<typeof gqlRoster>) =>
  client.query({ query: gqlRoster, variables: { page, name } });
