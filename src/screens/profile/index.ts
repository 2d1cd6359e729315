export { renderCardBorderColor } from './owner/UProfileCard';
