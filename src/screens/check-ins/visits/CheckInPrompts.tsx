import { useAppSelector } from '@/state/hooks';
import { CheckInLocationsIntersectAlert, CheckOutLocationsIntersectAlert } from './IntersectDialog';
import { DoYouWantCheckInAlert, PleaseCheckOutBeforeSigningOut } from './SignPrompt';
import { useProject } from './useProject';
import { SignInCheckInAlert, SignInCheckOutAlert } from './VisitDialog';

/** All that asks and records around check-ins. The store opens each; it stands once, above the screens. */
export function CheckInPrompts() {
  const user = useAppSelector((state) => state.user);
  const isAllowed = useAppSelector(
    ({ auth }) => auth.userProfile.attendance_profile?.allow_multiple_check_ins,
  );
  const project = useProject(user.isCheckInAlertVissible || user.isCheckInLocationIntesectVissiable);
  if (!isAllowed) return null;

  return (
    <>
      {user.isDoYouWantToCheckInAlertVissible && <DoYouWantCheckInAlert />}
      {user.isPleaseCheckOutAlertVissible && <PleaseCheckOutBeforeSigningOut />}
      {user.isCheckInAlertVissible && <SignInCheckInAlert project={project} />}
      {user.isCheckOutAlertVissible && <SignInCheckOutAlert />}
      {user.isCheckInLocationIntesectVissiable && <CheckInLocationsIntersectAlert project={project} />}
      {user.isCheckOutLocationIntesectVissiable && <CheckOutLocationsIntersectAlert />}
    </>
  );
}
