import { useEffect } from 'react';
import { AboveScreensHost } from '@/components/float/AboveScreens';
import { FaceCaptureHost } from '@/components/liveFace/FaceCaptureHost';
import { i18n } from '@/foundation/i18n';
import { isLayoutRightToLeft } from '@/platform/direction';
import { askToNotify } from '@/platform/push';
import { useAppSelector } from '@/state/hooks';
import '@/state/signedIn';
import { Overlays } from './overlays';
import { TabNavigator } from './TabNavigator';

/** The signed-in application. */
export function NavDrawer() {
  const locale = useAppSelector(({ auth }) => auth.userProfile.locale);
  const isTurning = (i18n.dir(locale ?? undefined) === 'rtl') !== isLayoutRightToLeft();

  useEffect(() => {
    // Before a restart that turns the layout these screens are soon gone.
    if (!isTurning) askToNotify();
  }, [isTurning]);

  return (
    <>
      <TabNavigator />
      <Overlays />
      <AboveScreensHost />
      <FaceCaptureHost />
    </>
  );
}
