import { useSyncExternalStore } from 'react';

/** A browser does not tell; react-native-web's own answer is always yes, which would stop every animation. */
export const useScreenReaderEnabled = () => false;

export const announce = (_text: string) => {};

const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)');

function subscribe(listener: () => void) {
  reducedMotion.addEventListener('change', listener);
  return () => reducedMotion.removeEventListener('change', listener);
}

export const useReduceMotionEnabled = () =>
  useSyncExternalStore(subscribe, () => reducedMotion.matches);
