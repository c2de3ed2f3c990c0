/** The refresh control of scroll views that belong to the gesture system. */
export { RefreshControl as GestureRefreshControl } from 'react-native-gesture-handler';
