import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

/** Lets the hand feel that something has been lifted. */
export const liftFeedback = () => void impactAsync(ImpactFeedbackStyle.Heavy).catch(() => {}); // some devices cannot
