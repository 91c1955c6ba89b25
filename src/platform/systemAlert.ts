import { Alert } from 'react-native';
import { alertsInTurn, type SystemAlert } from './alertsInTurn';
import { appInFront, onAppStateChange } from './appState';
import { isAndroid } from './device';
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

/**
 * Android forgets one that it is asked for while its screen goes into the background, and tells nobody. So each is asked
 * for again when its screen comes back: the new one takes the place of the old, if that is there.
 */
function openWhile(isWanted: () => boolean) {
  return async ({ title, message, buttons, options }: SystemAlert, onClosed: () => void) => {
    await appInFront(isWanted);
    let timesAsked = 0;

    function ask() {
      const time = (timesAsked += 1);
      const closing = (react?: () => void) => () => {
        if (time !== timesAsked) return; // another one has taken its place
        stopAsking();
        onClosed();
        react?.();
      };
      Alert.alert(
        title,
        message,
        buttons.map((button) => ({ ...button, onPress: closing(button.onPress) })),
        { ...options, onDismiss: closing(options.onDismiss) },
      );
    }

    const stopAsking = onAppStateChange((state) => {
      if (isAndroid && state === 'active' && isWanted()) ask();
    });
    ask();
  };
}
