import { configuration } from '@/platform/configuration';
import { getTransformOptions, type TransformOptions } from './transformOptions';

const INHOUSE_HOST = configuration.imageHost;
const PROXY_HOST = configuration.imageProxyHost;
const INHOUSE_HOST_LIST = [INHOUSE_HOST, PROXY_HOST, configuration.imageCdnHost];
const UNSPLASH_HOST = 'images.unsplash.com';

type Options = ReturnType<typeof getTransformOptions>;
type Parameter = [name: string, value: string | number | false | undefined];

const written = (parameters: Parameter[], sign: string) =>
  parameters.filter(([, value]) => value).map((parameter) => parameter.join(sign));

const roundedUp = (length?: number) => length && Math.ceil(length);

/** The address of a copy of the picture, made for the size at which it is drawn. */
export function processedUrl(url: string, options: TransformOptions = {}): string {
  // The app's own pictures have no host.
  if (!url.trim() || url.startsWith('/')) return url;

  const wanted = getTransformOptions(options);
  return canServe(url, wanted)
    ? unsplashUrl(url, wanted)
    : buildTransformUrl(cleanUrlForInhouse(url), wanted);
}

/** The address at which the picture comes through the service, unchanged. */
export const proxiedUrl = (url: string) =>
  `https://${PROXY_HOST}/1/proxy?url=${encodeURIComponent(url)}`;

/** Unsplash resizes its pictures itself, but tells nothing about them. */
const canServe = (url: string, { metadata }: Options) =>
  !metadata && url.startsWith(`https://${UNSPLASH_HOST}`);

function unsplashUrl(url: string, options: Options) {
  const { ar, blur, crop, dpr, effect, format, gravity, quality, trim, width, height } = options;
  const isResized = Boolean(width || height);
  const strength = Number(/^blur:(\d+)/.exec(effect ?? '')?.[1] ?? blur);

  const parameters = written(
    [
      ['ar', ar],
      ['auto', !format && 'format'],
      ['blur', 9 * strength],
      ['crop', gravity ? unsplashGravities[gravity] : unsplashGravities.auto],
      ['dpr', isResized && dpr],
      ['fit', isResized && unsplashCrops[crop]],
      ['fm', format],
      ['h', roundedUp(height)],
      ['q', quality],
      ['trim', (trim || effect === 'trim') && 'auto'],
      ['w', roundedUp(width)],
    ],
    '=',
  );
  return `${url}${url.includes('?') ? '&' : '?'}${parameters.join('&')}`;
}

const unsplashGravities = { north: 'top', center: 'center', auto: 'faces,edges' };

const unsplashCrops = {
  fill: 'crop',
  lfill: 'min',
  limit: 'max',
  scale: 'scale',
  fit: 'clip',
  thumb: 'crop',
};

function buildTransformUrl(url: string, options: Options) {
  const { align, ar, crop, dpr, effect, format, gravity, metadata, quality, trim } = options;
  const { width, height } = options;
  const isResized = Boolean(width || height);

  const transforms = written(
    [
      ['a', align],
      ['ar', ar],
      ['c', isResized && crop],
      ['dpr', isResized && dpr],
      ['e', effect || (trim && 'trim')],
      ['g', gravity],
      ['h', roundedUp(height)],
      ['q', quality],
      ['w', roundedUp(width)],
    ],
    '_',
  );
  const query = written(
    [
      ['m', metadata && 1],
      ['t', transforms.join()],
      ['url', encodeURIComponent(url)],
    ],
    '=',
  );
  const path = `${metadata ? 1 : versionOf(url)}/image${format ? `.${format}` : ''}`;
  return `https://${INHOUSE_HOST}/${path}?${query.join('&')}`;
}

/** The image host has one path for still pictures, one for GIFs, and one for what has to be looked at. */
function versionOf(url: string) {
  if (/(png|jpe?g|webp)$/i.test(url)) return 1;
  return /gif$/i.test(url) ? 2 : 3;
}

/** The address that the image host is to fetch: of the picture itself, not of a copy. */
export function cleanUrlForInhouse(url: string): string {
  if (isTokenizedGcsUrl(url)) return tokenlessGcsUrl(url);
  if (!URL.canParse(url)) return url;
  const { hostname, searchParams } = new URL(url);
  return (INHOUSE_HOST_LIST.includes(hostname) && searchParams.get('url')) || url;
}

/** Whether the address lies in one of our storage buckets and carries a token, as "...?t=TOKEN". */
export const isTokenizedGcsUrl = (url: string) =>
  /^https:\/\/corkel[^/?#]+\.storage\.googleapis\.com\/.+\?t=./.test(url);

export const tokenlessGcsUrl = (url: string) => url.replace(/\?.*$/s, '');

export const tokenFromGcsUrl = (url: string) => new URL(url).searchParams.get('t') ?? '';
