import { Alert } from 'react-native';
import { alertsInTurn } from './alertsInTurn';
import { appInFront } from './appState';

/** The system's own alert: it works before anything is drawn, and lies above everything. */
export const showSystemAlert = alertsInTurn(
  async ({ title, message, buttons, options }, onClosed) => {
    // Android never shows one that is asked for while the app lies in the background.
    await appInFront();
    const closing = (react?: () => void) => () => {
      onClosed();
      react?.();
    };
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ ...button, onPress: closing(button.onPress) })),
      { ...options, onDismiss: closing(options.onDismiss) },
    );
  },
);
