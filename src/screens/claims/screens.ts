export { EmployeeClaimRequestListScreen } from './deciding/EmployeeClaimRequestListScreen';
export { SelfClaimRequestFormScreen } from './mine/SelfClaimRequestFormScreen';
export { SelfClaimRequestListScreen2 } from './mine/SelfClaimRequestListScreen2';
