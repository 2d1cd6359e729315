export { ClientSubscriptionScreen } from './ClientSubscriptionScreen';
