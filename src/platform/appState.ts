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
