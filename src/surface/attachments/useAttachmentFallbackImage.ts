import { PixelRatio } from 'react-native';
import { configuration } from '@/platform/configuration';
import { processedUrl } from '@/ui/images/processedUrl';
import { useTheme } from '@/ui/theme/useTheme';
import type { AttachmentContent } from './attachmentContent';
import type { DisplayAttributes } from './displayAttributes';

/** The service's placeholder pictures and their aspect ratios. The keys are part of the pictures' URLs. */
const placeholderRatios = {
  'broken-link': 2,
  audio: 1,
  video: 1,
  image: 2,
  file: 1032 / 556.248,
  spreadsheet: 2,
  presentation: 2,
  'private-document': 2,
  link: 2,
};

function getPlaceholderName(content: AttachmentContent): keyof typeof placeholderRatios {
  switch (content.type) {
    case 'audio':
    case 'video':
    case 'image':
    case 'file':
      return content.type;
    case 'document': {
      const { documentType: type } = content;
      return type === 'spreadsheet' || type === 'presentation' ? type : 'private-document';
    }
    default:
      return 'link';
  }
}

/** Returns the placeholder for an attachment that has no picture or can't be loaded. */
export function useAttachmentFallbackImage(
  attributes: DisplayAttributes | undefined,
  content: AttachmentContent,
) {
  const scheme = useTheme();
  const name = attributes ? getPlaceholderName(content) : 'broken-link';
  const url = `https://${configuration.staticHost}/tavermund/fallback/${name}/${scheme}-gray.png`;
  return {
    source: { uri: processedUrl(url, { width: 516, dpr: PixelRatio.get() }) },
    aspectRatio: placeholderRatios[name],
  };
}
