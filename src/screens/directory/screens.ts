export { EmployeeDirectory } from './EmployeeDirectory';
