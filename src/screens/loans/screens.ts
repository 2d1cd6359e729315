export { EmployeeLoanRequestFormScreen } from './deciding/EmployeeLoanRequestFormScreen';
export { EmployeeLoanRequestListScreen } from './deciding/EmployeeLoanRequestListScreen';
export { SelfLoanRequestFormScreen } from './mine/SelfLoanRequestFormScreen';
export { SelfLoanRequestListScreen } from './mine/SelfLoanRequestListScreen';
