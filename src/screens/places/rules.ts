// What logic needs of this feature: no components, so that it runs without a device.
export {
  type AlternativeWorkTimingRow,
  isFaulty,
  isWeightWrong,
  type Menu,
  newAlternative,
  offeredAlternatives,
  offeredIn,
  serializeFetchedAlternativeWorkTimings,
  serializeUpsertAlternativeWorkTimings,
} from './alternativeTimings';
export {
  alikeAt,
  defaultLocations,
  emptyLists,
  heldPlaces,
  type KeptPlaces,
  type MainWorkplaceSettings,
  missingPlaces,
  placeNames,
  readPlaces,
  type SignPlaces,
  sentLocation,
  sentPlaces,
  withFlexibleNames,
  withNumbers,
  withOfferedLocation,
} from './signPlaces';
