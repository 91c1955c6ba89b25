export {
  KeyboardAvoidingView,
  KeyboardEvents,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
