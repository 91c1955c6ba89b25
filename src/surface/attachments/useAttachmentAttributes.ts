import { useQuery } from '@tanstack/react-query';
import { PixelRatio } from 'react-native';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useLocale } from '@/i18n/IntlProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { getDisplayAttributes, type DisplayOptions } from './displayAttributes';
import { fetchLink } from './fetchLink';

/**
 * Fetches the data that a view needs to show an attachment. All views of an attachment share the result, so only the
 * first view's `width` has an effect.
 */
export function useAttachmentAttributes(
  url?: string | null,
  { locale, width }: Pick<DisplayOptions, 'locale' | 'width'> = {},
) {
  const client = useApiClient();
  const { bcp47 } = useLocale();

  const {
    data: attachmentAttributes,
    isPending: isLoadingAttachmentAttributes,
    isError: isAttachmentBroken,
  } = useQuery({
    queryKey: [SurfaceQueryKey.fetchAttachmentAttributes, url],
    // Pass on the signal to cancel the request when the view disappears. Otherwise, scrolling quickly through a long list
    // would delay all other requests.
    queryFn: async ({ signal }) =>
      getDisplayAttributes(await client.request(fetchLink, { url: url! }, { signal }), {
        ...(width && { width }),
        locale: locale ?? bcp47,
        dpr: PixelRatio.get(),
      }),
    enabled: Boolean(url),
  });
  return { attachmentAttributes, isLoadingAttachmentAttributes, isAttachmentBroken };
}
