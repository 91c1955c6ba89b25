import { delayVisualFeedback } from '@/core/delayVisualFeedback';

/**
 * Closes a window, and then runs the action of the pressed item. The delay lets the user see that the window closes.
 */
export async function dismissParentModalWithDelay(dismiss?: () => void, action?: () => void) {
  dismiss?.();
  await new Promise<void>((resolve) => delayVisualFeedback(resolve));
  action?.();
}
