export { DailogueAlert } from './DailogueAlert';
export { EmpProfileScreen } from './EmpProfileScreen';
export { DashboardScreen } from './OwnProfile';
export { SignInInfoModal } from './signInInfo/SignInInfoModal';
