export { DailogueAlert } from './DailogueAlert';
