import { type ComponentType, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import { checkIns, profile, requests, roster } from './features';

/** What any screen can open through the store: drawn above the tabs, each shows itself when it is asked for. */
export function Overlays() {
  // Every dialog about check-ins follows a question or a check of the position.
  const isCheckingIn = useAppSelector(
    ({ user }) =>
      user.isDoYouWantToCheckInAlertVissible ||
      user.isPleaseCheckOutAlertVissible ||
      user.isCheckInOutLocationVerficationLoading,
  );

  const isChangingPicture = useAppSelector(({ user }) => user.showAlert);
  const showsSignIn = useAppSelector(({ user }) => user.signInInfoModal.isVisible);
  const showsCorrection = useAppSelector(({ user }) => user.viewAttRequestModal.isVissible);
  const isLeavingEarly = useAppSelector(({ user }) => user.rosterForceSignOutAlert.data !== null);
  const isRecorded = useAppSelector(({ user }) => user.showSuccessSignInOutModal.isOpen);
  const isCorrecting = useAppSelector(({ user }) => user.editAttRequestModal.isVissible);

  return (
    <>
      <OverlayOnDemand isWanted={isCheckingIn} fetch={async () => (await checkIns()).CheckInPrompts} />
      <OverlayOnDemand isWanted={isChangingPicture} fetch={async () => (await profile()).DailogueAlert} />
      <OverlayOnDemand isWanted={showsSignIn} fetch={async () => (await profile()).SignInInfoModal} />
      <OverlayOnDemand
        isWanted={isLeavingEarly}
        fetch={async () => (await roster()).RosterForceSignOutAlert}
      />
      <OverlayOnDemand isWanted={isRecorded} fetch={async () => (await roster()).FaceSwalSuccess} />
      <OverlayOnDemand isWanted={isCorrecting} fetch={async () => (await requests()).EditAttRequestModal} />
      <OverlayOnDemand
        isWanted={showsCorrection}
        fetch={async () => (await requests()).ViewAttRequestModal}
      />
    </>
  );
}

interface OverlayOnDemandProps {
  isWanted: boolean;
  fetch: () => Promise<ComponentType>;
}

/** An overlay whose code is loaded when it is first wanted. From then on it stays, and decides itself what it shows. */
function OverlayOnDemand({ isWanted, fetch }: OverlayOnDemandProps) {
  const { t } = useTranslation();
  const [Overlay, setOverlay] = useState<ComponentType>();

  const load = () =>
    fetch().then(
      (overlay) => setOverlay(() => overlay),
      () =>
        showAlert(t('check your internet connection'), '', [{ text: t('please try again'), onPress: load }]),
    );

  useEffect(() => {
    if (isWanted && !Overlay) load();
  }, [isWanted]);

  return Overlay ? <Overlay /> : null;
}
