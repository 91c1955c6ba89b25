import { __ } from '@/i18n/runtime';
import { shareUrl } from '@/platform/shareSheet';
import { showMessage } from './requests/alerts';

export async function shareLink(address?: string | null): Promise<void> {
  if (!address) return;
  try {
    await shareUrl(address, __('Share'));
  } catch (error) {
    await showMessage(error);
  }
}
