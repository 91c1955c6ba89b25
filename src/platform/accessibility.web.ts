import { useSyncExternalStore } from 'react';

/**
 * Always false, because browsers can't detect screen readers. react-native-web always reports one, which would turn off
 * all animations.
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
