export const vibrateOnDragStart = () => void navigator.vibrate?.(20);
