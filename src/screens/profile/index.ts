export { BalanceSection } from './balance/BalanceSection';
export { HistoryList } from './days/HistoryList';
export { PunchLine } from './days/PunchLine';
export { renderCardBorderColor } from './owner/UProfileCard';
