export { HoursChoice, OnlyForHours } from './HoursChoice';
export { amongAssignments } from './newAssignment';
