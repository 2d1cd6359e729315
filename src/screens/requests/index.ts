export { cancelRequest } from './cancelling/cancelRequest';
export { EditAttendanceLogScreen, FlexEditAttendanceModal, ReviewEditAttendance } from './corrections';
export { acceptCorrection } from './corrections/acceptCorrection';
export type { CorrectionRequest, FlexCorrectionRequest } from './corrections/props';
export { rejectRequest } from './inbound/decide';
export { decideOn, isAcceptedByUser, type PresentRequest } from './inbound/decideOn';
export { EmployeeProfileRequestView } from './inbound/EmployeeProfileRequestView';
export { onPurpose } from './onPurpose';
export { PENDING } from './statuses';
