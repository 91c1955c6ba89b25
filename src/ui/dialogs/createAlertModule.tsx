import { lazy, type ReactNode, Suspense, useSyncExternalStore } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';

// The containers stand around the whole app, whose first screen must not wait for what a dialog needs.
const AlertSlot = lazy(async () => ({ default: (await import('./AlertSlot')).AlertSlot }));

/** The dialogs of one window: a container to mount in it, and the functions that open them from anywhere. */
export function createAlertModule() {
  const alerts = createDialogSlot<AlertOptions>();

  function AlertDialogContainer({ children }: { children?: ReactNode }) {
    const alert = useSyncExternalStore(alerts.subscribe, alerts.getShown);
    return (
      <>
        {children}
        {alert && (
          <Suspense fallback={null}>
            <AlertSlot slot={alerts} />
          </Suspense>
        )}
      </>
    );
  }

  return {
    AlertDialogContainer,
    AlertModule: {
      /** Shows an alert in the place of the one that is open, if any. */
      showAlert: (options: AlertOptions, style?: StyleProp<ViewStyle>) => ({
        hideAlert: alerts.show(options, style),
      }),
    },
  };
}

export type AlertModule = ReturnType<typeof createAlertModule>['AlertModule'];
