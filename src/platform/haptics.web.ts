export const liftFeedback = () => void navigator.vibrate?.(20);
