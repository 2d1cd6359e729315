export { CheckInOutCard } from './timeline/CheckInOutCard';
