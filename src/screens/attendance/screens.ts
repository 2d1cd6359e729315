export { BreakScreen } from './breaks/BreakScreen';
export { FlexEmployeeScheduleScreen } from './flex/FlexEmployeeScheduleScreen';
export { MiniRoster } from './home/MiniRoster';
