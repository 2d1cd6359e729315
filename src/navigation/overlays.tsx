import { type ComponentType, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { newVersionAdvice } from '@/components/answers/newVersionAdvice';
import { FloatsAlone } from '@/components/float/FloatsAlone';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import { checkIns, profile, requests, roster } from './features';
import { restartWhenAsked } from './restart';

/** What any screen can open through the store: drawn above the tabs, each shows itself when it is asked for. */
export function Overlays() {
  // The others about check-ins follow one of these.
  const isCheckingIn = useAppSelector(
    ({ user }) =>
      user.isDoYouWantToCheckInAlertVissible ||
      user.isPleaseCheckOutAlertVissible ||
      user.isCheckInOutLocationVerficationLoading,
  );

  const isChangingPicture = useAppSelector(({ user }) => user.showAlert);
  const showsSignIn = useAppSelector(({ user }) => user.signInInfoModal.isVisible && user.signInInfoModal);
  const isRecorded = useAppSelector(
    ({ user }) => user.showSuccessSignInOutModal.isOpen && user.showSuccessSignInOutModal,
  );
  const isCorrecting = useAppSelector(
    ({ user }) => user.editAttRequestModal.isVissible && user.editAttRequestModal,
  );

  return (
    <>
      <OverlayOnDemand wanted={isCheckingIn} fetch={async () => (await checkIns.load()).CheckInPrompts} />
      <OverlayOnDemand wanted={isChangingPicture} fetch={async () => (await profile.load()).DailogueAlert} />
      <OverlayOnDemand wanted={showsSignIn} fetch={async () => (await profile.load()).SignInInfoModal} />
      <OverlayOnDemand wanted={isRecorded} fetch={async () => (await roster.load()).FaceSwalSuccess} />
      <OverlayOnDemand
        wanted={isCorrecting}
        fetch={async () => (await requests.load()).EditAttRequestModal}
      />
    </>
  );
}

interface OverlayOnDemandProps {
  /** What it is to show; false or nothing while it isn't wanted. */
  wanted: unknown;
  fetch: () => Promise<ComponentType>;
}

/** An overlay whose code is loaded when it is first wanted. From then on it stays, and decides itself what it shows. */
function OverlayOnDemand({ wanted, fetch }: OverlayOnDemandProps) {
  const { t } = useTranslation();
  const [Overlay, setOverlay] = useState<ComponentType>();

  const load = () =>
    fetch().then(
      (overlay) => setOverlay(() => overlay),
      () =>
        showAlert(t('check your internet connection'), t(newVersionAdvice), [
          {
            text: t('restart'),
            onPress() {
              restartWhenAsked();
              // Whoever stays, with what they have entered or without a connection, still wants it.
              load();
            },
          },
          { text: t('please try again'), onPress: load },
        ]),
    );

  useEffect(() => {
    if (wanted && !Overlay) load();
  }, [Boolean(wanted)]);

  return (
    Overlay && (
      <FloatsAlone of={wanted}>
        <Overlay />
      </FloatsAlone>
    )
  );
}
