import { useEffect } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { prepareNotices, showNotice } from '@/platform/notices';

/** Gives a function that tells, also outside the app, that something stands on a board now. */
export function useNotification() {
  const { __ } = useTranslation();

  useEffect(() => {
    prepareNotices().catch((error) => console.warn('[useNotifcation] initialization error', error));
  }, []);

  return ({ title, address }: { title: string; address: string }) =>
    showNotice({
      title: __('Post published to %{wall}', { wall: title }),
      body: __('Click to edit your post'),
      data: { uri: address },
    });
}
