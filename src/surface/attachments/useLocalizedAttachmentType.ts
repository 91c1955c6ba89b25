import { useTranslation } from '@/i18n/IntlProvider';
import { getDomain } from './attachmentContent';
import type { DisplayAttributes } from './displayAttributes';
import { LinkHelpers } from './LinkHelpers';

/** Returns a short name for an attachment's type in the user's language, such as "Slideshow". */
export function useLocalizedAttachmentType(attributes?: DisplayAttributes): string | undefined {
  const { __ } = useTranslation();
  if (!attributes) return undefined;
  const { url, provider_name: provider } = attributes;
  const extension = attributes.extension.toUpperCase();
  const providerName = LinkHelpers.isYoutube(attributes) ? provider : provider.toLowerCase();

  if (LinkHelpers.isCorkelWall(attributes)) return __('Corkel');
  if (LinkHelpers.isSlideshow(attributes)) return __('Slideshow');
  if (LinkHelpers.isSpotify(attributes) || LinkHelpers.isYoutube(attributes)) return providerName;
  if (LinkHelpers.isAudio(attributes)) return __('Audio');
  if (LinkHelpers.isUploadedVideo(attributes)) return __('Video');
  if (LinkHelpers.isPhoto(attributes)) return __('Image');
  if (LinkHelpers.isPage(attributes)) return (URL.canParse(url) && getDomain(url)) || providerName;
  if (LinkHelpers.isFile(attributes)) return extension;
  return extension || providerName || __('Attachment');
}
