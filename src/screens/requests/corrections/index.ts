export { EditAttendanceLogScreen } from './dayEdit/EditAttendanceLogScreen';
export { FlexEditAttendanceModal } from './FlexEditAttendanceModal';
export { ReviewEditAttendance } from './ReviewEditAttendance';
