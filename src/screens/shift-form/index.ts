export { AlternativeWorkTimings } from './AlternativeWorkTimings';
export { AssignmentWorkPlaces } from './AssignmentWorkPlaces';
export {
  type AlternativeWorkTimingRow,
  isFaulty,
  isWeightWrong,
  type MainWorkplaceSettings,
  type Menu,
  type OwnPlaces,
  offeredAlternatives,
  offeredIn,
  serializeFetchedAlternativeWorkTimings,
  serializeUpsertAlternativeWorkTimings,
} from './alternativeTimings';
export { HoursChoice } from './HoursChoice';
export { amongAssignments } from './newAssignment';
