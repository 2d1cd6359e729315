import { useState } from 'react';
import { useChange } from '@/components/answers/useChange';
import {
  acceptCorrection,
  type CorrectionRequest,
  cancelRequest,
  EditAttendanceLogScreen,
  ReviewEditAttendance,
} from '@/screens/requests';
import type { AttendanceRecord } from '@/state/types';
import { pendingOr } from '../useLookUp';
import { HistoryList, type HistoryListProps } from './HistoryList';
import type { Punch } from './lookUps';
import { ViewBiometricLogsModal } from './ViewBiometricLogsModal';

interface DaysOfMonthProps extends Pick<HistoryListProps, 'list' | 'header'> {
  /** Whose days they are, if not the user's own. */
  employee?: { id: string; name?: string | null };
}

/** A month in shifts with the dialogs that put a day right. */
export function DaysOfMonth({ list, employee, header }: DaysOfMonthProps) {
  const [reviewed, setReviewed] = useState<CorrectionRequest>();
  const [punches, setPunches] = useState<Punch[]>();
  const [edited, setEdited] = useState<AttendanceRecord>();
  const accepting = useChange(acceptCorrection, { after: list.refresh, refusalTitle: 'Error' });
  const cancelling = useChange(cancelRequest, {
    after: list.refresh,
    afterRefusal: true,
    refusalTitle: 'Error',
  });

  const closeReview = () => setReviewed(undefined);
  const closeEditor = () => setEdited(undefined);

  return (
    <>
      <HistoryList
        list={list}
        header={header}
        busy={accepting.running || cancelling.running}
        page={employee ? 'emp_profile' : 'my_profile'}
        emp_id={employee?.id}
        employeeName={employee?.name}
        onReview={pendingOr(list.refresh, setReviewed)}
        onViewPunches={setPunches}
        onEdit={employee && setEdited}
      />
      {reviewed && (
        <ReviewEditAttendance
          {...reviewed}
          isEmp={employee !== undefined}
          close={closeReview}
          accept={(files) => {
            closeReview();
            const { id, status, employee, actual_sign_in_out } = reviewed;
            accepting.run({ id, status, employee, actual_sign_in_out, files });
          }}
          cancel={(id) => {
            closeReview();
            cancelling.run({ id });
          }}
        />
      )}
      {punches && <ViewBiometricLogsModal data={punches} close={() => setPunches(undefined)} />}
      {employee && edited && (
        <EditAttendanceLogScreen
          emp_id={employee.id}
          name={employee.name}
          selectedDay={edited.date ?? ''}
          signInRecord={{ ...edited, sign_in_id: edited.id }}
          refetchAllEmployees={list.refresh}
          close={closeEditor}
        />
      )}
    </>
  );
}
