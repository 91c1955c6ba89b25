import { fetchWall } from '@/api/boards/wall';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import type { SharedItem } from './sharedItems';

const megabyte = 1024 * 1024;
const defaultMegabytes = 25;

const sizeOf = (item: SharedItem) => (item.type === 'error' ? 0 : item.size);

/**
 * Returns a function that removes the items that are too large for a board. It throws an error if no items are left or
 * the user cancels.
 */
export function useCheckQuota() {
  const client = useApiClient();
  const { user } = useCurrentUser();
  const { __ } = useTranslation();

  /** Returns the user's or the board's size limit, whichever is larger, in bytes. */
  async function fetchSizeLimit(address: string): Promise<number> {
    if (!user) return defaultMegabytes * megabyte;
    // A stored user record may have no quota.
    const userLimit = (user.quota?.maxUploadMegabytes ?? defaultMegabytes) * megabyte;
    try {
      const [namespace = '', name = ''] = address.split('/');
      const reply = await client.request(fetchWall, { namespace, name });
      const boardLimit: unknown = reply.type === 'success' && reply.wall.upload_limit;
      return typeof boardLimit === 'number' ? Math.max(userLimit, boardLimit) : userLimit;
    } catch {
      return userLimit; // an unknown limit must not stop the user from sharing
    }
  }

  return async ({ address }: { address: string }, items: SharedItem[]): Promise<SharedItem[]> => {
    const limit = await fetchSizeLimit(address);
    const tooLarge = items.filter((item) => sizeOf(item) > limit);
    if (tooLarge.length === 0) return items;
    if (tooLarge.length === items.length) {
      const quota = Math.round(limit / megabyte);
      throw new Refusal(
        __('The items you are trying to upload are over the quota limit of %{quota} MB', { quota }),
      );
    }

    const shouldContinue = await new Promise<boolean>((resolve) =>
      showSystemAlert(
        __('Over Quota!'),
        __(
          'One or more of the selected items is over the quota limit for this corkel, want to continue uploading the rest?',
        ),
        [
          { text: __('Cancel'), style: 'cancel', onPress: () => resolve(false) },
          { text: __('Continue Anyway'), onPress: () => resolve(true) },
        ],
        { cancelable: false },
      ),
    );
    if (!shouldContinue) throw new Refusal();
    return items.filter((item) => item.type !== 'error' && item.size <= limit);
  };
}
