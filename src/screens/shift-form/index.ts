export { AlternativeWorkTimings } from './AlternativeWorkTimings';
export { AssignmentWorkPlaces } from './AssignmentWorkPlaces';
export {
  type AlternativeWorkTimingRow,
  type MainWorkplaceSettings,
  serializeFetchedAlternativeWorkTimings,
  serializeUpsertAlternativeWorkTimings,
} from './alternativeTimings';
