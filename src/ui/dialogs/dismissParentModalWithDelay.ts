import { delayVisualFeedback } from '@/core/delayVisualFeedback';

/** Closes the window around the pressed item. Runs the action after a delay, so that the user sees the window close. */
export async function dismissParentModalWithDelay(dismiss?: () => void, action?: () => void) {
  dismiss?.();
  await new Promise<void>((resolve) => delayVisualFeedback(resolve));
  action?.();
}
