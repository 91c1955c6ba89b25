import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** "active", "inactive", "background" and the like, at every change. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Whether the app is in front, and not behind another one or a locked screen. */
export const useIsAppActive = (): boolean =>
  useSyncExternalStore(onAppStateChange, () => AppState.currentState === 'active');

/** Completes at once while the app is in front, else when it comes back there. */
export const appInFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const stop = onAppStateChange((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });
