export { MyPettyCash } from './ledger/MyPettyCash';
