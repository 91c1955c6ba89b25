import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A setting of the system, followed from the first view that asks for it. */
function systemSetting(
  event: 'screenReaderChanged' | 'reduceMotionChanged',
  read: () => Promise<boolean>,
) {
  const listeners = new Set<() => void>();
  let isOn = false;
  let isFollowed = false;

  function update(value: boolean) {
    isOn = value;
    listeners.forEach((listener) => listener());
  }
  function subscribe(listener: () => void) {
    listeners.add(listener);
    if (!isFollowed) {
      isFollowed = true;
      AccessibilityInfo.addEventListener(event, update);
      read().then(update, () => {}); // a device that cannot tell has it off
    }
    return () => void listeners.delete(listener);
  }
  return () => useSyncExternalStore(subscribe, () => isOn);
}

export const useScreenReaderEnabled = systemSetting('screenReaderChanged', () =>
  AccessibilityInfo.isScreenReaderEnabled(),
);

/** For what others see and nothing on the screen would say by itself. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);

export const useReduceMotionEnabled = systemSetting('reduceMotionChanged', () =>
  AccessibilityInfo.isReduceMotionEnabled(),
);
