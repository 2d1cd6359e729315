export {
  type AlternativeLook,
  AlternativeRows,
  type PlacesProps,
} from './AlternativeRows';
export { AlternativeWorkTimings } from './AlternativeWorkTimings';
export { AssignmentWorkPlaces } from './AssignmentWorkPlaces';
export { type PlaceOption, placeOptions, type Workplaces } from './PlaceChoice';
export { PlaceFields, shiftTexts } from './PlaceFields';
export * from './rules';
