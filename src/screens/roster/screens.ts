export { QuickBreakRoster } from './kiosk/QuickBreakRoster';
export { RosterVerifyUser } from './kiosk/RosterVerifyUser';
export { SmartRosterInitialScreen } from './kiosk/SmartRosterInitialScreen';
export { SmartRosterScreen } from './kiosk/SmartRosterScreen';
export { RosterScreen } from './list/RosterScreen';
export { FaceSwalSuccess } from './overlays/FaceSwalSuccess';
