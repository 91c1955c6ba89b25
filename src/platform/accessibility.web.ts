import { useSyncExternalStore } from 'react';

/**
 * Browsers don't report whether a screen reader is on. react-native-web claims that there always is one, which would
 * turn off all animations.
 */
export const useScreenReaderEnabled = () => false;

export const announceToScreenReaders = (_text: string) => {};

const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)');

function subscribe(listener: () => void) {
  reducedMotion.addEventListener('change', listener);
  return () => reducedMotion.removeEventListener('change', listener);
}

export const useReduceMotionEnabled = () =>
  useSyncExternalStore(subscribe, () => reducedMotion.matches);
