import { useTranslation } from '@/i18n/IntlProvider';
import { useEditingPost } from '../useEditingPost';
import { useRequiresPostApproval } from './useRequiresPostApproval';

/** Returns the title of the button that saves the post, for example "Publish" or "Update". */
export function useSaveTitle(): string {
  const { __ } = useTranslation();
  const requiresApproval = useRequiresPostApproval();
  const { isNewPost, isRemovingScheduledDate, scheduledDate } = useEditingPost();

  if (requiresApproval) return __('Submit');
  if (!isNewPost && !isRemovingScheduledDate) return __('Update');
  return scheduledDate ? __('Schedule') : __('Publish');
}
