// In a browser gestures need no root, and their library comes with the first screen that uses them.
export { View as GestureHandlerRootView } from 'react-native';
