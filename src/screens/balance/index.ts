export { BalanceSection } from './BalanceSection';
export type { BalanceHolder } from './balanceCards';
