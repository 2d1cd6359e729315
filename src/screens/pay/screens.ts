export { PayRollScreen } from './PayRollScreen';
