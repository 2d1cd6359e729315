export {
  noWorkOnFreeDay,
  serializeUpsertDayOffException,
  serializeUpsertHolidayException,
  type WorkOnFreeDay,
} from './days-off/dayOffWork';
export { WorkPlaces } from './days-off/WorkPlaces';
export { WorksOnDaysOff } from './days-off/WorksOnDaysOff';
