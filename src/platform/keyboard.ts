export { KeyboardEvents, KeyboardProvider } from 'react-native-keyboard-controller';
