import { CHANGE_SHIFT } from '@/foundation/requests';
import { sentPlaces, withNumbers } from '@/screens/places';
import type { RequestForm } from './requestForm';
import type { RequestKind } from './requestKinds';

interface SentFile {
  file: string;
  extension?: string;
}

export interface Asked {
  kind: RequestKind;
  /** The employee works flexible hours. */
  isFlex: boolean;
  /** Filed by somebody else, or at a shared device. */
  isForOther: boolean;
  isAtKiosk?: boolean;
  /** The form offers several timings of the shift. */
  showWorkTimingsMenu: boolean;
  files: SentFile[];
  /** The user has answered the service's question with yes. */
  swalValue?: boolean;
}

/** What the inputs of the different types have in common, each under the names that some of them give it. */
export function partsOf(
  form: RequestForm,
  { isForOther, showWorkTimingsMenu, files, swalValue = false }: Asked,
) {
  const { requestableId, requestableType, work_timing_id } = form.requestable ?? {};
  const employeeId = form.emp_id ?? null;
  const isOneDay = form.timeFrom === form.timeTo;
  const workTimingId = showWorkTimingsMenu ? form.work_timing_id : work_timing_id;
  const from_field = form.from_home_field === 'field' ? 1 : 0;
  const clockable = { clockableId: requestableId, clockableType: requestableType };
  const custom = {
    requestTypeId: form.requestType,
    paymentFlag: form.payment_flag ?? '',
    includeDayoffAndHoliday: form.include_weekends_and_holidays_in_custom_requests ?? false,
  };
  return {
    sender: { employeeId, files },
    fixed: { requestable: { requestableId, requestableType } },
    timed: { requestable: { requestableId, requestableType, workTimingId } },
    days: { timeFrom: form.timeFrom, timeTo: form.timeTo },
    flexDays: {
      dateFrom: form.timeFrom,
      dateTo: form.timeTo,
      leaveHours: (isOneDay && form.leave_hours) || '00:00:00',
      clockable,
    },
    remote: { requestDay: form.date, from_field },
    clockable,
    emergency: { deductedFromEmergency: form.deductedFromEmergency ?? false },
    half: { requestDay: form.date, addInfo: form.addInfo },
    isForOther,
    custom,
    ignored: { date: form.date, assignment_id: form.assignment_id, employee_id: employeeId, files },
    swalValue,
    shift: { date: form.date, is_change_shift: form.requestType === CHANGE_SHIFT, swalValue },
    templateId: form.use_assignment_template ? (form.assignment_template_id ?? null) : null,
  };
}

export function placesOf(form: RequestForm) {
  const places = withNumbers(sentPlaces(form));
  // As for signing in: nothing has to be listed again.
  if (form.applySignInFromAsSignOutFrom) places.additional_work_places_signout = [];
  return { ...places, space_id: null };
}
