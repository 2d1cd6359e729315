export { AllEmployeesScreen } from './AllEmployeesScreen';
export { EmployeeDetailsScreen } from './employee/EmployeeDetailsScreen';
