/** Given to a list or scroll view as its `refreshControl`. */
export { RefreshControl as PullToRefresh } from 'react-native';
