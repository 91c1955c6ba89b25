import { useSyncExternalStore } from 'react';

/** Browsers don't report screen readers. react-native-web always reports one, which would stop every animation. */
export const useScreenReaderEnabled = () => false;

export const announce = (_text: string) => {};

const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)');

function subscribe(listener: () => void) {
  reducedMotion.addEventListener('change', listener);
  return () => reducedMotion.removeEventListener('change', listener);
}

export const useReduceMotionEnabled = () =>
  useSyncExternalStore(subscribe, () => reducedMotion.matches);
