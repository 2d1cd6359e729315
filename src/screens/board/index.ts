export { GlobalSearch } from './search/GlobalSearch';
