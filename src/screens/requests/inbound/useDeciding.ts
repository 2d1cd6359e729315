import { useTranslation } from 'react-i18next';
import { isQuestion, sendAsking } from '@/api/questions';
import type { RequestRecord } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { useQuestion } from '@/components/float/useQuestion';
import { openAbove } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { ADDITIONAL_SHIFT, CHANGE_SHIFT, DAY_OFF, EDIT_ATTENDANCE, OVERTIME } from '@/foundation/requests';
import { showAcceptRequestWithEdit } from '@/state/actions/dialogs';
import { useAppDispatch } from '@/state/hooks';
import { cancelRequest, needsEndDate } from '../cancelling/cancelRequest';
import { subjectOf } from '../card/requestTexts';
import { onPurpose } from '../onPurpose';
import { isFlexRequest } from '../requestKey';
import { type Acceptance, acceptDayOff, acceptRequest, rejectRequest } from './decide';
import type { RequestDialog } from './RequestDialogs';

interface Deciding {
  /** Fetches the list again, so that the card shows what became of the request. */
  refetch: () => unknown;
  openDialog: (dialog: RequestDialog, request: RequestRecord) => void;
}

const isShift = ({ requestType }: RequestRecord) =>
  [CHANGE_SHIFT, ADDITIONAL_SHIFT].includes(requestType?.id ?? '');

/** Where a request is looked at before it is accepted; the others only ask for files. */
function reviewOf(request: RequestRecord): RequestDialog {
  if (request.requestType?.id === OVERTIME) return 'overtime';
  return request.requestType?.id === EDIT_ATTENDANCE ? 'correction' : 'attachments';
}

/** The decisions on the requests of a list, and which of them are on their way. */
export function useDeciding({ refetch, openDialog }: Deciding) {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { ask, dialog } = useQuestion();

  // A refusal may come when the manager looks at the next card already.
  const about = ({ employee }: RequestRecord) => employee?.user?.name;
  const rejecting = useChange(onPurpose(ask, t, rejectRequest), {
    after: refetch,
    refusalTitle: 'Error',
    about,
  });

  const accepting = useChange(
    async (acceptance: RequestRecord & Acceptance) => {
      const answer = await acceptRequest(acceptance);
      if (answer === true || answer.__typename !== 'EditAttendanceAndAcceptRequestException') return answer;
      const losesFiles = acceptance.files !== undefined && acceptance.files.length > 0;
      dispatch(showAcceptRequestWithEdit({ ...answer, reqId: acceptance.id ?? '', losesFiles }));
      return false;
    },
    { after: refetch, refusalTitle: 'Error', about },
  );

  const acceptingDayOff = useChange(
    async (acceptance: RequestRecord & Acceptance) => {
      const question = {
        isAsked: isQuestion,
        ask: () => ask(textKey('This employee has another request on this day'), subjectOf(acceptance, t)),
        agreed: { swalValue: true },
      };
      const answer = await sendAsking(
        ({ swalValue = false }) => acceptDayOff(acceptance, swalValue),
        [question],
      );
      return answer ?? false;
    },
    { after: refetch, about },
  );

  const cancelling = useChange(onPurpose(ask, t, cancelRequest), {
    after: refetch,
    refusalTitle: 'Error',
    about,
  });
  // The card of a shift that was planned already stays as it is until the list is fetched again.
  const cancellingShift = useChange(onPurpose(ask, t, cancelRequest), {
    onOutdated: refetch,
    refusalTitle: 'Error',
    about,
  });

  return {
    reject: rejecting.run,
    isRejecting: rejecting.isRunning,

    /** Begins an acceptance: with the form of the shift, or with the dialog for the type. */
    review(request: RequestRecord) {
      if (!isShift(request)) return openDialog(reviewOf(request), request);
      openAbove('ChangeShiftScreen', {
        isRequest: true,
        req: request,
        isChangeShift: request.requestType?.id === CHANGE_SHIFT,
      });
    },

    accept: (acceptance: RequestRecord & Acceptance) =>
      (acceptance.requestType?.id === DAY_OFF ? acceptingDayOff : accepting).run(acceptance),
    isAccepting: (request: RequestRecord) =>
      accepting.isRunning(request) || acceptingDayOff.isRunning(request),

    cancel(request: RequestRecord) {
      if (needsEndDate(request)) return openDialog('cancelWithEndDate', request);
      return (isShift(request) && !isFlexRequest(request) ? cancellingShift : cancelling).run(request);
    },
    isCancelling: (request: RequestRecord) =>
      cancelling.isRunning(request) || cancellingShift.isRunning(request),

    /** To be drawn beside the list. */
    question: dialog,
  };
}
