import type { z } from 'zod';
import type { Link } from './Link';

type LinkReply = z.input<typeof Link>;

/** A described link as the service sends it, for tests. */
export const aLink = (fields: Partial<LinkReply> = {}): LinkReply => ({
  url: 'https://museum.test/volcanoes',
  canonical_url: 'https://museum.test/volcanoes',
  display_url: 'https://museum.test/volcanoes',
  provider_name: 'museum.test',
  provider_url: 'https://museum.test',
  provider_display_name: 'museum.test',
  provider_image: null,
  preview_image: null,
  content_type: 'text/html',
  extension: null,
  content_category: 'page',
  content_subcategory: 'html',
  readable_text: '',
  entities: [],
  keywords: [],
  metadata: null,
  authors: [],
  embed_width: null,
  embed_height: null,
  embed_code: null,
  title: 'Volcanoes',
  description: null,
  language: 'en',
  published_at: null,
  status_code: 200,
  size: null,
  is_securable: true,
  is_safe: true,
  is_nsfw: false,
  is_illegal: false,
  is_xframable: true,
  amp_url: null,
  version: 1,
  ...fields,
});

/** A picture of 800 by 600 points. */
export const aPreview = (
  fields: Partial<NonNullable<LinkReply['preview_image']>> = {},
): NonNullable<LinkReply['preview_image']> => ({
  url: 'https://museum.test/crater.jpg',
  colors: [{ weight: 1, color: [171, 171, 171] }],
  entropy: '7.2',
  width: 800,
  height: 600,
  is_transparent: null,
  is_animated: false,
  ...fields,
});

/** A file instead of a web page. */
export const aFile = (category: string, extension: string, fields: Partial<LinkReply> = {}) =>
  aLink({
    url: `https://museum.test/file.${extension}`,
    content_type: 'application/octet-stream',
    content_category: category,
    content_subcategory: '',
    extension,
    ...fields,
  });
