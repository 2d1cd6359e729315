import { graphql } from '../../../api/graphql';
import { askService } from '../../../components/answers/askService';
import { openAbove } from '../../../components/navigate';
import type { FaceCaptureResult } from '../../../platform/types';

const faceOwnerQuery = graphql(`
  query RequestFromRoster($face: Face) {
    requestFromRoster(face: $face) {
      user {
        id
        name
        work_day_type
      }
    }
  }
`);

/** Opens the form for a new request in the name of whose face it is. Fails where nobody is known by it. */
export async function requestByFace({ data: file, mime: extension }: FaceCaptureResult) {
  const { requestFromRoster } = await askService(faceOwnerQuery, { face: { file, extension } });
  const { id, name, work_day_type } = requestFromRoster?.user ?? {};
  if (!id) throw new Error('');
  openAbove('RequestOnBehalfScreen', {
    res: { requestFromRoster: { user: { id, name } } },
    isRoster: true,
    isFlex: work_day_type === 'Flex',
  });
}
