/*
 * Draws the signed-in user's card from the auth part of the store, while the busy sign follows the
 * user part. A refresh dispatches the profile fetch without a month, and the card redraws when the
 * store's profile changes.
 */
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { BackButton } from '@/components/press/BackButton';
import { fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UProfileCard } from './UProfileCard';

/** The own profile of those who see no history there. */
export function OwnerProfileScreen() {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const isLoading = useAppSelector(({ user }) => user.fetchingProfileStatus);

  return (
    <Screen
      header={<MainHeader title="profile" leftButton={<BackButton />} />}
      scrolls
      busy={isLoading}
      onRefresh={() => void dispatch(fetchProfileAction())}
    >
      <UProfileCard {...profile} />
    </Screen>
  );
}
