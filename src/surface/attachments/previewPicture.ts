import { processedUrl } from '@/ui/images/processedUrl';
import type { Link } from './Link';
import { LinkHelpers } from './LinkHelpers';
import { getName, TavermundLuminance } from './TavermundLuminance';

/** A single transparent pixel, for links without a picture. */
export const blankImageUrl =
  'data:image/gif;base64,R0lGODlhAQABAIAAAP///wAAACH5BAEAAAAALAAAAAABAAEAAAICRAEAOw==';

/** Width divided by height, for links that don't use their picture's own aspect ratio. */
const categoryRatios: Record<string, number> = {
  photo: 1.333333333,
  audio: 1,
  video: 1.777777778,
  document: 1.414285714,
  file: 1.904761905,
  page: 1.904761905,
  unknown: 1.904761905,
};

export type PreviewPicture = {
  url: string;
  width: number;
  height?: number;
  ratio?: number;
  color: string;
  luminance: TavermundLuminance;
};

type PictureOptions = { width?: number; dpr?: number };

/** Returns a link's preview picture, scaled and cropped to the width at which it is shown. */
export function getImage(link: Link, { width = 0, dpr }: PictureOptions): PreviewPicture {
  const { preview_image: preview, content_category: category } = link;
  const categoryRatio = categoryRatios[category];
  if (!preview) {
    return {
      url: blankImageUrl,
      width,
      height: categoryRatio && Math.floor(width / categoryRatio),
      ratio: categoryRatio,
      color: '',
      luminance: TavermundLuminance.unknown,
    };
  }

  const isPhoto = LinkHelpers.isPhoto(link);
  const hasOwnRatio =
    isPhoto ||
    LinkHelpers.isVideo(link) ||
    (LinkHelpers.isPage(link) && !LinkHelpers.isCorkel(link));
  const ratio = hasOwnRatio ? preview.width / preview.height : categoryRatio;
  const height = ratio && Math.ceil(width / ratio);
  // Crop text documents at the bottom, because the top of the page is the most informative part.
  const isTextDocument =
    LinkHelpers.isDocument(link) &&
    ['pdf', 'doc', 'spreadsheet'].includes(link.content_subcategory);
  const color = preview.colors[0]?.color;

  return {
    url: processedUrl(preview.url, {
      width,
      dpr,
      crop: isPhoto ? 'limit' : 'lfill',
      gravity: isTextDocument ? 'north' : undefined,
      trim: LinkHelpers.isVideo(link) || undefined,
      ...(isPhoto ? { height } : { ar: ratio }),
    }),
    width,
    height,
    ratio,
    color: color ? `rgb(${color.join()})` : '',
    luminance: color ? getName(color) : TavermundLuminance.unknown,
  };
}
