import { Alert } from 'react-native';
import { alertsInTurn, type SystemAlert } from './alertsInTurn';
import { appInFront } from './appState';
import { takesAlerts } from './shareExtension';

// The main app and the share screen have alerts of their own: one left open there must not keep the other waiting.
const showOverApp = alertsInTurn(openWhile(() => !takesAlerts()));
const showOverShare = alertsInTurn(openWhile(takesAlerts));

/** The system's own alert: it works before anything is drawn, and lies above everything. */
export const showSystemAlert: typeof showOverApp = async (...alert) => {
  // The person may have gone on from one screen to the other, and is told where they are.
  await appInFront();
  (takesAlerts() ? showOverShare : showOverApp)(...alert);
};

/** Android never shows one that is asked for while its screen lies in the background. */
function openWhile(isWanted: () => boolean) {
  return async ({ title, message, buttons, options }: SystemAlert, onClosed: () => void) => {
    await appInFront(isWanted);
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
  };
}
