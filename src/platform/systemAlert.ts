import { Alert } from 'react-native';
import { createAlertQueue, type SystemAlert } from './createAlertQueue';
import { waitForActiveApp, onAppStateChange } from './appState';
import { isAndroid } from './device';
import { doAlertsCoverShareScreen } from './shareExtension';

// The main app and the share screen have separate queues so that an alert left open on one doesn't block the other.
const showOverApp = createAlertQueue(createOpener(() => !doAlertsCoverShareScreen()));
const showOverShare = createAlertQueue(createOpener(doAlertsCoverShareScreen));

/** Works before the app has rendered anything, and appears above everything else. */
export const showSystemAlert: typeof showOverApp = async (...alert) => {
  // Choose the queue only now, because the user may have switched between the main app and the share screen.
  await waitForActiveApp();
  (doAlertsCoverShareScreen() ? showOverShare : showOverApp)(...alert);
};

/**
 * Returns a function that opens an alert. Android silently drops an alert if its screen moves to the background while
 * the alert opens. The function therefore requests the alert again when the screen returns, which replaces the first
 * one if it is still open.
 */
function createOpener(isScreenInFront: () => boolean) {
  return async ({ title, message, buttons, options }: SystemAlert, onClosed: () => void) => {
    await waitForActiveApp(isScreenInFront);
    let requestCount = 0;

    function requestAlert() {
      const requestNumber = (requestCount += 1);
      const createCloseHandler = (callback?: () => void) => () => {
        if (requestNumber !== requestCount) return; // replaced by a newer one
        unsubscribe();
        onClosed();
        callback?.();
      };
      Alert.alert(
        title,
        message,
        buttons.map((button) => ({ ...button, onPress: createCloseHandler(button.onPress) })),
        { ...options, onDismiss: createCloseHandler(options.onDismiss) },
      );
    }

    const unsubscribe = onAppStateChange((state) => {
      if (isAndroid && state === 'active' && isScreenInFront()) requestAlert();
    });
    requestAlert();
  };
}
