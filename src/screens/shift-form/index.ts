export { HoursChoice } from './HoursChoice';
export { amongAssignments } from './newAssignment';
