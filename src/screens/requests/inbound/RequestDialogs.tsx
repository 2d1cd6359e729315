import type { RequestRecord } from '@/api/records';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { CancelRequestEndDate } from '../cancelling/CancelRequestEndDate';
import { CommentsModal } from '../comments/CommentsModal';
import { FlexEditAttendanceModal, ReviewEditAttendance } from '../corrections';
import { AcceptOvertimeModal } from './AcceptOvertimeModal';
import { AttachmentModal } from './AttachmentModal';

export type RequestDialog = 'attachments' | 'cancelWithEndDate' | 'comments' | 'correction' | 'overtime';

interface RequestDialogsProps {
  dialog: RequestDialog;
  request: RequestRecord;
  accept: (files: AttachmentItem[]) => unknown;
  /** Fetches the list again. */
  refetch: () => unknown;
  close: () => void;
}

/** The dialog that is open about one request of a list. */
export function RequestDialogs({ dialog, request, accept, refetch, close }: RequestDialogsProps) {
  function acceptWith(files: AttachmentItem[]) {
    close();
    return accept(files);
  }

  switch (dialog) {
    case 'comments':
      return <CommentsModal request={request} fetchRequests={refetch} onClose={close} />;
    case 'cancelWithEndDate':
      return <CancelRequestEndDate request={request} refetch={refetch} dismiss={close} />;
    case 'overtime':
      return <AcceptOvertimeModal request={request} refetch={refetch} dismiss={close} />;
    case 'attachments':
      return <AttachmentModal request={request} onSubmit={acceptWith} onClose={close} />;
    case 'correction':
      return request.__typename === 'FlexRequest' ? (
        <FlexEditAttendanceModal {...request} isViewRequest fetchData={refetch} dismiss={close} />
      ) : (
        <ReviewEditAttendance {...request} accept={acceptWith} close={close} />
      );
  }
}
