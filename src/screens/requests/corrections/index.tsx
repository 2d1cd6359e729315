import type {
  EditAttendanceLogScreenProps,
  FlexEditAttendanceModalProps,
  ReviewEditAttendanceProps,
} from './props';

export const ReviewEditAttendance = (_: ReviewEditAttendanceProps) => null;
export const FlexEditAttendanceModal = (_: FlexEditAttendanceModalProps) => null;
export const EditAttendanceLogScreen = (_: EditAttendanceLogScreenProps) => null;
