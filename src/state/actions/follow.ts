import type { followUser } from '@/api/wrappers/employees';

type Following = Parameters<typeof followUser>[0];

/** `at` is where to look whether it counted, after a lost answer. */
export const followUserAction = (user_id: string, watch: boolean, at: Following['at']) =>
  ({ type: 'FOLLOW_USER_ATTEMPT', payload: { user_id, watch, at } }) as const;

export const followUserSuccess = (user_id: string) =>
  ({ type: 'FOLLOW_USER_SUCCESS', payload: { user_id } }) as const;

export const followUserFailed = () => ({ type: 'FOLLOW_USER_FAILED' }) as const;
