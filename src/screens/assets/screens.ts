export { AssetsListScreen } from './AssetsListScreen';
