import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import { useEffect, useState } from 'react';

/** Keeps the system's launch screen up while `isHeld` is true. */
export function useSplashScreen(isHeld: boolean): void {
  // The system takes it away with the first view, so an effect would ask too late.
  useState(() => void (isHeld && preventAutoHideAsync()));
  useEffect(() => {
    if (!isHeld) hide();
  }, [isHeld]);
}
