import { delayVisualFeedback } from '@/core/delayVisualFeedback';

/** Closes the window that held the pressed item, and acts once the eye has seen it begin to close. */
export async function dismissParentModalWithDelay(dismiss?: () => void, action?: () => void) {
  dismiss?.();
  await new Promise<void>((resolve) => delayVisualFeedback(resolve));
  action?.();
}
