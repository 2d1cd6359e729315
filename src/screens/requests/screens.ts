export { EditAttRequestModal } from './corrections/EditAttRequestModal';
export { SignInRecordScreen } from './corrections/newRecord/SignInRecordScreen';
export { HrRequestsScreen } from './inbound/HrRequestsScreen';
export { SelfRequestsScreen } from './mine/SelfRequestsScreen';
export { RequestOnBehalfScreen } from './new/RequestOnBehalfScreen';
