import { useState } from 'react';
import { askService } from '../../../components/answers/askService';
import { useChange } from '../../../components/answers/useChange';
import { openAbove } from '../../../components/navigate';
import type { FaceCaptureResult } from '../../../platform/types';
import { faceOwnerQuery } from './documents';

/** Opens the form for a new request in the name of whose face it is. */
export function useRequestByFace(image: FaceCaptureResult | undefined) {
  const [isOpened, setOpened] = useState(false);

  async function identify() {
    const face = { file: image?.data, extension: image?.mime };
    const { requestFromRoster } = await askService(faceOwnerQuery, { face });
    const { id, name, work_day_type } = requestFromRoster?.user ?? {};
    if (!id) throw new Error('');
    setOpened(true);
    openAbove('RequestOnBehalfScreen', {
      res: { requestFromRoster: { user: { id, name } } },
      isRoster: true,
      isFlex: work_day_type === 'Flex',
    });
  }
  const { run, running } = useChange(identify, { title: 'something went wrong' });

  return { handleRequest: () => void run(), running, isOpened };
}
