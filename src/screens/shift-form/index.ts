export { AlternativeWorkTimings } from './AlternativeWorkTimings';
export { AssignmentWorkPlaces } from './AssignmentWorkPlaces';
export {
  type AlternativeWorkTimingRow,
  type MainWorkplaceSettings,
  type OwnPlaces,
  serializeFetchedAlternativeWorkTimings,
  serializeUpsertAlternativeWorkTimings,
} from './alternativeTimings';
export { HoursChoice } from './HoursChoice';
