/** A browser has one kind of scroll view only. */
export { RefreshControl as GestureRefreshControl } from 'react-native';
