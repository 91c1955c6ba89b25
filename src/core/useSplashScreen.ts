import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import { useEffect, useState } from 'react';

/** Keeps the splash screen visible while `isLoading` is true. */
export function useSplashScreen(isLoading: boolean): void {
  // The system hides the splash screen when the first view renders, so an effect would run too late.
  useState(() => void (isLoading && preventAutoHideAsync()));
  useEffect(() => {
    if (!isLoading) hide();
  }, [isLoading]);
}
