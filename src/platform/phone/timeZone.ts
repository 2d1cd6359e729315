import { AppState } from 'react-native';

const FORTY_DAYS = 40 * 24 * 60 * 60_000;
const FIRST = Date.UTC(2030, 0);
const LAST = Date.UTC(2037, 0);

/**
 * After a journey the script engine goes on in the old time zone until it has to compute the hour of a moment. It holds those around
 * moments that it was asked for, so each return asks for another one, far away. Call before anything is drawn: the first listener hears
 * first.
 */
export function followTimeZone() {
  let moment = FIRST;
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    new Date(moment).getHours();
    moment = moment + FORTY_DAYS < LAST ? moment + FORTY_DAYS : FIRST;
  });
}
