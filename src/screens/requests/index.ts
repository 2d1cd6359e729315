export { cancelRequest } from './cancelling/cancelRequest';
export { EditAttendanceLogScreen, FlexEditAttendanceModal, ReviewEditAttendance } from './corrections';
export { acceptCorrection } from './corrections/acceptCorrection';
export type { CorrectionRequest, FlexCorrectionRequest } from './corrections/props';
export { acceptRequest, rejectRequest } from './inbound/decide';
export { EmployeeProfileRequestView } from './inbound/EmployeeProfileRequestView';
export { isAcceptedByUser, requestNow } from './inbound/requestNow';
