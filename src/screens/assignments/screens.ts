export { AssignmentsScreen } from './days/AssignmentsScreen';
export { MyAssignmentsScreen } from './days/MyAssignmentsScreen';
export { AssignmentFormScreen } from './form/AssignmentFormScreen';
export { AssignmentPreview } from './preview/AssignmentPreview';
