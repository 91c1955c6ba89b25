import { delayVisualFeedback } from '@/core/delayVisualFeedback';

/** Closes a window, waits for a moment so that the user sees it close, and then runs the action of the pressed item. */
export async function dismissParentModalWithDelay(dismiss?: () => void, action?: () => void) {
  dismiss?.();
  await new Promise<void>((resolve) => delayVisualFeedback(resolve));
  action?.();
}
