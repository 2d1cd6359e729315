/** Only iPhones have a map of their own. */
export { WebMap as NativeMap } from './WebMap';
