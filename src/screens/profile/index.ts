export { BalanceSection } from './balance/BalanceSection';
export { DayOfHistory } from './days/DayOfHistory';
export { PunchLine } from './days/PunchLine';
