import sharp from 'sharp';
import { invalid } from '../access';
import { isOwnHost } from '../configuration';
import type { Data } from '../data/data';
import { isLight, type Rgb } from '../data/wallpapers';
import { boardRecord, findBoard } from '../records/boards';
import { decode, type Router, type ServiceRequest } from '../router';
import { readPicture } from './pictures';

type Kind = { category: string; subcategory: string; type: string };

const kinds: Record<string, Kind> = {
  jpg: { category: 'photo', subcategory: 'photo', type: 'image/jpeg' },
  jpeg: { category: 'photo', subcategory: 'photo', type: 'image/jpeg' },
  png: { category: 'photo', subcategory: 'photo', type: 'image/png' },
  webp: { category: 'photo', subcategory: 'photo', type: 'image/webp' },
  gif: { category: 'photo', subcategory: 'gif', type: 'image/gif' },
  mp4: { category: 'video', subcategory: 'video', type: 'video/mp4' },
  mov: { category: 'video', subcategory: 'video', type: 'video/quicktime' },
  webm: { category: 'video', subcategory: 'video', type: 'video/webm' },
  mp3: { category: 'audio', subcategory: 'audio', type: 'audio/mpeg' },
  m4a: { category: 'audio', subcategory: 'audio', type: 'audio/mp4' },
  wav: { category: 'audio', subcategory: 'audio', type: 'audio/wav' },
  pdf: { category: 'document', subcategory: 'pdf', type: 'application/pdf' },
  docx: { category: 'document', subcategory: 'doc', type: 'application/msword' },
  xlsx: { category: 'document', subcategory: 'spreadsheet', type: 'application/vnd.ms-excel' },
  pptx: {
    category: 'document',
    subcategory: 'presentation',
    type: 'application/vnd.ms-powerpoint',
  },
  txt: { category: 'document', subcategory: 'text', type: 'text/plain' },
  zip: { category: 'file', subcategory: 'archive', type: 'application/zip' },
};

/**
 * Returns the kind of an upload without a known file extension, such as a recording that the user has named
 * "Interview".
 */
function kindOfUpload(type: string): Kind {
  const { png, mp3, mp4, zip } = kinds;
  const mediaKinds: Record<string, Kind | undefined> = { image: png, audio: mp3, video: mp4 };
  return mediaKinds[type.split('/')[0]!] ?? zip!;
}

const webPage: Kind = { category: 'page', subcategory: 'html', type: 'text/html' };

async function imageRecord(url: string, picture: Buffer) {
  const {
    width = 0,
    height = 0,
    format,
    hasAlpha = false,
    pages = 1,
  } = await sharp(picture).metadata();
  const { dominant, entropy } = await sharp(picture).stats();
  const color: Rgb = [dominant.r, dominant.g, dominant.b];
  const luminance = isLight(color) ? 'light' : 'dark';
  const [red, green, blue] = color;
  return {
    url,
    extension: format ?? null,
    colors: [{ weight: 1, color }],
    dominant_color: color,
    tone_value: 0,
    tone_name: 'neutral',
    luminance_value: Math.round(0.299 * red + 0.587 * green + 0.114 * blue),
    luminance_name: luminance,
    recommended_text_color: luminance === 'light' ? 'black' : 'white',
    entropy: entropy.toFixed(3),
    width,
    height,
    size: picture.length,
    is_transparent: hasAlpha,
    is_animated: pages > 1,
    storage_url: null,
  };
}

const lastSegment = (pathname: string) => decode(pathname.split('/').filter(Boolean).at(-1) ?? '');

const toTitle = (segment: string) => {
  const words = segment
    .replace(/\.\w+$/, '')
    .replace(/[-_]+/g, ' ')
    .trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
};

/** Returns the preview data of a URL, which can lead to a board, an uploaded file, an image or another web page. */
async function getLinkPreview(router: Router, data: Data, request: ServiceRequest) {
  const address = request.query.get('url') ?? '';
  if (!/^(https?|mailto|tel):/.test(address) || !URL.canParse(address)) {
    throw invalid('This address leads nowhere.');
  }
  const { protocol, host, pathname, origin } = new URL(address);
  const [namespace = '', name = ''] = pathname.split('/').filter(Boolean);
  const board = isOwnHost(host) ? findBoard(data, namespace, name) : undefined;
  const wall = board && boardRecord(data, board);
  const upload = data.uploads.get(/^\/uploads\/([^/]+)/.exec(pathname)?.[1] ?? '');

  const ending = /\.(\w+)$/.exec(pathname)?.[1]?.toLowerCase() ?? null;
  // The image of a map is a PNG file, but its URL has no file extension.
  const extension = pathname === '/maps/api/staticmap' ? 'png' : ending;
  const kind = (extension && kinds[extension]) || (upload ? kindOfUpload(upload.type) : webPage);
  const previewAddress = wall?.thumbnail.url ?? (kind.category === 'photo' ? address : undefined);
  const preview = previewAddress && (await readPicture(router, previewAddress, request));
  const provider =
    wall?.builder.username ?? (upload ? 'corkel drive' : host.replace(/^www\./, '') || pathname);
  const now = new Date().toISOString();

  return {
    id: '42',
    type: 'link',
    attributes: {
      id: '42',
      url: address,
      canonical_url: address,
      display_url: address,
      provider_name: provider,
      provider_url: /^http/.test(protocol) ? origin : null,
      provider_display_name: provider,
      provider_image: null,
      // Null if the file isn't really an image, because users can give any file an image's extension.
      preview_image:
        previewAddress && preview
          ? await imageRecord(previewAddress, preview).catch(() => null)
          : null,
      content_type: upload?.type ?? kind.type,
      extension,
      content_category: kind.category,
      content_subcategory: wall ? 'corkel' : kind.subcategory,
      readable_text: '',
      entities: [],
      keywords: [],
      metadata: null,
      authors: wall ? [{ name: wall.builder.name, url: null }] : [],
      embed_width: null,
      embed_height: null,
      embed_code: '',
      title: wall?.title ?? upload?.name ?? (toTitle(lastSegment(pathname)) || host),
      description: wall?.description ?? '',
      language: 'en',
      published_at: null,
      status_code: 200,
      size: upload?.content.length ?? null,
      is_securable: true,
      is_safe: true,
      is_nsfw: false,
      is_illegal: false,
      is_xframable: true,
      amp_url: '',
      created_at: now,
      updated_at: now,
      version: 1,
    },
  };
}

export function linkRoutes(router: Router, data: Data) {
  router.get('/api/7/links', async (request) => ({
    data: await getLinkPreview(router, data, request),
  }));
}
