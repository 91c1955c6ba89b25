import { processedUrl } from '@/ui/images/processedUrl';
import type { Link } from './Link';
import { LinkHelpers } from './LinkHelpers';
import { getName, TavermundLuminance } from './TavermundLuminance';

/** One transparent point: the picture of every link that has none. */
export const blankImageUrl =
  'data:image/gif;base64,R0lGODlhAQABAIAAAP///wAAACH5BAEAAAAALAAAAAABAAEAAAICRAEAOw==';

/** Width divided by height, for what has no shape of its own. */
const categoryRatios: Record<string, number> = {
  photo: 1.333333333,
  audio: 1,
  video: 1.777777778,
  document: 1.414285714,
  file: 1.904761905,
  page: 1.904761905,
  unknown: 1.904761905,
};

export type DisplayPicture = {
  url: string;
  width: number;
  height?: number;
  ratio?: number;
  color: string;
  luminance: TavermundLuminance;
};

type PictureOptions = { width?: number; dpr?: number };

/** The picture that stands for a link, as large as it is shown. */
export function getImage(link: Link, { width = 0, dpr }: PictureOptions): DisplayPicture {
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
  const hasOwnShape =
    isPhoto ||
    LinkHelpers.isVideo(link) ||
    (LinkHelpers.isPage(link) && !LinkHelpers.isCorkel(link));
  const ratio = hasOwnShape ? preview.width / preview.height : categoryRatio;
  const height = ratio && Math.ceil(width / ratio);
  // Of a written page the top says most.
  const isWritten =
    LinkHelpers.isDocument(link) &&
    ['pdf', 'doc', 'spreadsheet'].includes(link.content_subcategory);
  const color = preview.colors[0]?.color;

  return {
    url: processedUrl(preview.url, {
      width,
      dpr,
      crop: isPhoto ? 'limit' : 'lfill',
      gravity: isWritten ? 'north' : undefined,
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
