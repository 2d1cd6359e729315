export { BalanceSection } from './balance/BalanceSection';
export { DaysOfMonth } from './days/DaysOfMonth';
export { PunchLine } from './days/PunchLine';
export { renderCardBorderColor } from './owner/UProfileCard';
