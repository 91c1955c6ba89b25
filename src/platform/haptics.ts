import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

/** Vibrates when an item is picked up for dragging, if the device supports it. */
export const vibrateOnDragStart = () => void impactAsync(ImpactFeedbackStyle.Heavy).catch(() => {});
