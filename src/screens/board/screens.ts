export { AllEmployeesScreen } from './AllEmployeesScreen';
