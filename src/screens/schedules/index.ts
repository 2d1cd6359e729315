export {
  noWorkOnFreeDay,
  serializeUpsertDayOffException,
  serializeUpsertHolidayException,
  type WorkOnFreeDay,
} from './days-off/dayOffWork';
export { FreeDayShift } from './days-off/FreeDayShift';
export { WorkPlaces } from './days-off/WorkPlaces';
export { WorksOnDaysOff } from './days-off/WorksOnDaysOff';
