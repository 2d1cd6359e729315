export { HrPenaltiesScreen2 } from './HrPenaltiesScreen2';
export { SelfPenaltiesScreen } from './SelfPenaltiesScreen';
