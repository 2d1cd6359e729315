/*
 * Lists a month of attendance records and holds which record, request or set of punches a dialog
 * is open for. A row reports a press through a callback, the callback fills one of three states,
 * and that state mounts its dialog. Accepting or cancelling a correction runs as a change that
 * gets the list's refresh, so the rows can follow. Whether `employee` is given decides between the
 * two kinds of page, and whether days can be edited.
 */
import { type ReactElement, useState } from 'react';
import { useChange } from '../../../components/answers/useChange';
import { useLasting } from '../../../components/hooks';
import { Loader } from '../../../components/Loader';
import { PagedList } from '../../../components/lists/PagedList';
import type { AttendanceRecord } from '../../../state/types';
import {
  acceptCorrection,
  type CorrectionRequest,
  cancelRequest,
  EditAttendanceLogScreen,
  ReviewEditAttendance,
} from '../../requests';
import { DayOfHistory } from './DayOfHistory';
import type { Punch } from './lookUps';
import { ViewBiometricLogsModal } from './ViewBiometricLogsModal';

interface DaysOfMonthProps {
  list: {
    rows: AttendanceRecord[];
    loading: 'first' | null;
    /** Nobody knows the month's days. */
    error: boolean;
    refresh: () => void;
  };
  /** Whose days they are, if not the user's own. */
  employee?: { id: string; name?: string | null };
  /** Scrolls with the days, above them. */
  header: ReactElement;
}

/** A month in shifts, newest day first, with the dialogs that put a day right. */
export function DaysOfMonth({ list, employee, header }: DaysOfMonthProps) {
  const [reviewed, setReviewed] = useState<CorrectionRequest>();
  // Undefined means closed, for this state and its two neighbours. An empty array is truthy, so it
  // still opens the dialog.
  const [punches, setPunches] = useState<Punch[]>();
  const [edited, setEdited] = useState<AttendanceRecord>();
  const accepting = useChange(acceptCorrection, { after: list.refresh, refusalTitle: 'Error' });
  const cancelling = useChange(cancelRequest, {
    after: list.refresh,
    afterRefusal: true,
    refusalTitle: 'Error',
  });
  // A first load with 0 rows doesn't count, while loading with 20 rows on screen does.
  const isRefreshing = list.loading !== null && list.rows.length > 0;
  // One loader serves the refresh and both changes, as the review dialog is already closed while
  // they run.
  const isSlow = useLasting(isRefreshing || accepting.running || cancelling.running);

  const closeReview = () => setReviewed(undefined);
  const closeEditor = () => setEdited(undefined);

  // The editor can't open on the own page: without `employee`, onEdit is undefined and `edited`
  // stays unset. It gets the record's id a second time as sign_in_id, and '' where the record has
  // no date.
  return (
    <>
      <PagedList
        list={list}
        header={header}
        renderItem={({ item }) => (
          <DayOfHistory
            record={item}
            page={employee ? 'emp_profile' : 'my_profile'}
            emp_id={employee?.id}
            onReview={setReviewed}
            onViewPunches={setPunches}
            onEdit={employee && setEdited}
          />
        )}
      />
      {isSlow && <Loader />}
      {reviewed && (
        <ReviewEditAttendance
          {...reviewed}
          isEmp={employee !== undefined}
          close={closeReview}
          accept={(files) => {
            // Closing first is harmless to the change: `reviewed` is the value of this render, so
            // its id can still be read after the state is cleared.
            closeReview();
            accepting.run({ id: reviewed.id, files });
          }}
          cancel={(id) => {
            // Here the id comes from the dialog, not from `reviewed`.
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
