import { useEffect, useState } from 'react';
import { isKioskInView } from '@/components/hooks/kioskVisit';
import { isUnfinished } from '@/foundation/unfinished';
import { type UpdateStatus, watchUpdates } from '@/platform/updates';
import { restart } from './restart';
import { afterProgress, afterStatus, closed, endsNotice, noNotice } from './updateNotice';

const CLOSE_DELAY = 750;
const RESTART_DELAY = 1000;

/** Follows the update service as long as the application runs; an installed update ends in a restart. */
export function useUpdateNotice() {
  const [notice, setNotice] = useState(noNotice);

  useEffect(() => {
    function onStatus(status: UpdateStatus) {
      setNotice((present) => afterStatus(present, status));
      if (endsNotice(status)) setTimeout(() => setNotice(closed), CLOSE_DELAY);
      if (status === 'installed') setTimeout(restart, RESTART_DELAY);
    }

    return watchUpdates({
      onStatus,
      isBusy: isUnfinished,
      isKiosk: isKioskInView,
      onProgress: ({ receivedBytes, totalBytes }) =>
        setNotice((present) => afterProgress(present, receivedBytes, totalBytes)),
    });
  }, []);

  return notice;
}
