import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Creates a hook that returns whether a system setting is on. */
function createSettingHook(
  event: 'screenReaderChanged' | 'reduceMotionChanged',
  read: () => Promise<boolean>,
) {
  const listeners = new Set<() => void>();
  let isEnabled = false;
  let isListening = false;

  function update(value: boolean) {
    isEnabled = value;
    listeners.forEach((listener) => listener());
  }
  function subscribe(listener: () => void) {
    listeners.add(listener);
    if (!isListening) {
      isListening = true;
      AccessibilityInfo.addEventListener(event, update);
      read().then(update, () => {}); // stays off if the device can't report the setting
    }
    return () => void listeners.delete(listener);
  }
  return () => useSyncExternalStore(subscribe, () => isEnabled);
}

export const useScreenReaderEnabled = createSettingHook('screenReaderChanged', () =>
  AccessibilityInfo.isScreenReaderEnabled(),
);

/** Makes screen readers announce a change that is otherwise only visible, such as the end of an upload. */
export const announceToScreenReaders = (text: string) =>
  AccessibilityInfo.announceForAccessibility(text);

export const useReduceMotionEnabled = createSettingHook('reduceMotionChanged', () =>
  AccessibilityInfo.isReduceMotionEnabled(),
);
