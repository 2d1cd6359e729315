export { EmpProfileDashboard } from './EmpProfileDashboard';
