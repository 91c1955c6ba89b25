import { devicePixelRatio } from '@/ui/images/transformOptions';
import { getImage } from './previewPicture';
import { makeDescription, makeProviderName, makeTitle, formatFileSize } from './displayTexts';
import { makeEmbedCode } from './makeEmbedCode';
import type { Link } from './Link';
import { LinkHelpers } from './LinkHelpers';

/** `url` and `locale` are only part of the cache key. */
export type DisplayOptions = {
  url?: string;
  /** The picture's width, in points. */
  width?: number;
  locale?: string;
  dpr?: number;
};

export type DisplayAttributes = ReturnType<typeof buildDisplayAttributesFromLink>;

const cache = new Map<string, DisplayAttributes>();

/**
 * Returns everything that a view needs to show an attachment. The cache key contains the whole link instead of just its
 * URL, because the service may add a preview picture to the link later.
 */
export async function getDisplayAttributes(
  link: Link,
  options: DisplayOptions = {},
): Promise<DisplayAttributes> {
  const merged = { url: link.url, width: 500, locale: 'en', dpr: devicePixelRatio, ...options };
  const key = JSON.stringify([link, merged]);
  const attributes = cache.get(key) ?? buildDisplayAttributesFromLink(link, merged);
  cache.set(key, attributes);
  return attributes;
}

function buildDisplayAttributesFromLink(link: Link, options: DisplayOptions) {
  const { preview_image: preview } = link;
  const picture = getImage(link, options);
  const embed = makeEmbedCode(link, picture);
  const title = makeTitle(link);

  return {
    url: link.url,
    content_category: link.content_category || 'unknown',
    content_subcategory: link.content_subcategory || '',
    extension: link.extension || '',
    title,
    description: makeDescription(link),
    metadata: makeMetadata(link),
    image_url: picture.url,
    image_width: picture.width,
    image_height: picture.height,
    image_color: picture.color,
    image_aspect_ratio: picture.ratio,
    image_luminance: picture.luminance,
    original_image_url: preview?.url,
    original_image_width: preview?.width,
    original_image_height: preview?.height,
    embed_code: embed.code,
    embed_width: embed.width || link.embed_width || undefined,
    embed_height: embed.height || link.embed_height || undefined,
    show_meta: title !== '',
    is_tiny: picture.width < 100 && picture.height !== undefined && picture.height < 100,
    is_downloadable: LinkHelpers.isStatic(link),
    is_fallback: !preview?.url,
    is_transparent: preview?.is_transparent ?? false,
    provider_name: makeProviderName(link),
  };
}

function makeMetadata({ metadata, size }: Link) {
  const { duration, artist } = metadata ?? {};
  return {
    /** In seconds. */
    duration: Number(duration) || undefined,
    artist: typeof artist === 'string' ? artist : undefined,
    pretty_size: size ? formatFileSize(size) : undefined,
  };
}
