import { delayVisualFeedback } from '@/core/delayVisualFeedback';

/** Closes a window, and waits a moment before running the action so that the user sees the window close. */
export async function dismissParentModalWithDelay(dismiss?: () => void, action?: () => void) {
  dismiss?.();
  await new Promise<void>((resolve) => delayVisualFeedback(resolve));
  action?.();
}
