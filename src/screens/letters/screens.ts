export {
  SelfHrLetterRequestsFormScreen,
  SelfHrLetterRequestsListScreen,
} from './SelfHrLetterRequestsListScreen';
