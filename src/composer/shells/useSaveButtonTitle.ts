import { useTranslation } from '@/i18n/IntlProvider';
import { useEditingPost } from '../useEditingPost';
import { useRequiresPostApproval } from './useRequiresPostApproval';

export function useSaveButtonTitle(): string {
  const { __ } = useTranslation();
  const requiresApproval = useRequiresPostApproval();
  const { isNewPost, isRemovingScheduledDate, scheduledDate } = useEditingPost();

  if (requiresApproval) return __('Submit');
  if (!isNewPost && !isRemovingScheduledDate) return __('Update');
  return scheduledDate ? __('Schedule') : __('Publish');
}
