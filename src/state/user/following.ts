import type { Patches } from '../patches';

interface FollowingFields {
  /** The employees whose follow or unfollow is on its way. */
  followUserLoading: string[];
}

export const followingFields: FollowingFields = { followUserLoading: [] };

export const followingPatches: Patches<FollowingFields> = {
  FOLLOW_USER_ATTEMPT: ({ payload }, { followUserLoading }) => ({
    followUserLoading: [...followUserLoading, payload.user_id],
  }),
  FOLLOW_USER_SUCCESS: ({ payload }, { followUserLoading }) => ({
    followUserLoading: followUserLoading.filter((id) => id !== payload.user_id),
  }),
  FOLLOW_USER_FAILED: () => ({ followUserLoading: [] }),
};
