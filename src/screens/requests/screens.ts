export { EditAttRequestModal } from './corrections/EditAttRequestModal';
export { HrRequestsScreen } from './inbound/HrRequestsScreen';
export { SelfRequestsScreen } from './mine/SelfRequestsScreen';
export { RequestOnBehalfScreen } from './new/RequestOnBehalfScreen';
