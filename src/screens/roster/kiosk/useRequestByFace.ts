import { useRef } from 'react';
import { faceOwnerQuery } from '@/api/documents/attendance';
import { askService } from '@/components/answers/askService';
import { tellFailure } from '@/components/answers/tellFailure';
import { useChange } from '@/components/answers/useChange';
import { presentVisit } from '@/components/hooks/kioskVisit';
import { openAbove } from '@/components/navigate';
import type { NewRequestParams } from '@/navigation/routes';
import type { FaceCaptureResult } from '@/platform/types';
import { isFlexible } from '@/state/profileFacts';

/** The form in the name of whose face it is. Fails where nobody is known by it. */
async function formFor({ data: file, mime: extension }: FaceCaptureResult): Promise<NewRequestParams> {
  const { requestFromRoster } = await askService(faceOwnerQuery, { face: { file, extension } });
  const { id, name, work_day_type } = requestFromRoster?.user ?? {};
  if (!id) throw new Error('');
  return {
    res: { requestFromRoster: { user: { id, name } } },
    isRoster: true,
    visit: presentVisit(),
    isFlex: isFlexible({ work_day_type }),
  };
}

/**
 * Opens the form for a new request in the name of whoever is on the picture, unless they have gone: by then somebody else may
 * stand before the device. `run` answers whether it has.
 */
export function useRequestByFace(takePicture: () => Promise<FaceCaptureResult | undefined>, title: string) {
  const form = useRef<NewRequestParams>(undefined);
  const finding = useChange(
    async () => {
      const visit = presentVisit();
      const picture = await takePicture();
      if (!picture) return false;
      try {
        form.current = await formFor(picture);
      } catch (error) {
        // The next in line has asked for nothing.
        if (visit === presentVisit()) tellFailure(error, title, { face: picture.still ?? picture });
        return false;
      }
    },
    { tellsItself: true },
  );

  async function run() {
    if (!(await finding.run())) return false;
    openAbove('RequestOnBehalfScreen', form.current);
    return true;
  }

  return { run, running: finding.running };
}
