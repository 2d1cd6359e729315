export { DashBoardCardDetailsScreen } from './DashBoardCardDetailsScreen';
export { Dashboard } from './Dashboard';
export { HistoryLogsScreen } from './logs/HistoryLogsScreen';
