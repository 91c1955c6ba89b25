import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

/** Does nothing on devices that can't vibrate. */
export const vibrateOnDragStart = () => void impactAsync(ImpactFeedbackStyle.Heavy).catch(() => {});
