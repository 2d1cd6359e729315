export { WorkSchedules } from './calendar/WorkSchedules';
export { DraftSchedule } from './draft/DraftSchedule';
export { DraftSchedulesList } from './drafts/DraftSchedulesList';
export { NewWorkScheduleForm } from './new/NewWorkScheduleForm';
export { ShiftFromScreen } from './shift/ShiftFromScreen';
