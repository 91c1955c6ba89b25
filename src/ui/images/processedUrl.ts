import { configuration } from '@/platform/configuration';
import { getTransformOptions, type TransformOptions } from './transformOptions';

const INHOUSE_HOST = configuration.imageHost;
const PROXY_HOST = configuration.imageProxyHost;
const INHOUSE_HOST_LIST = [INHOUSE_HOST, PROXY_HOST, configuration.imageCdnHost];
const UNSPLASH_HOST = 'images.unsplash.com';

type Options = ReturnType<typeof getTransformOptions>;
type Parameter = [name: string, value: string | number | false | undefined];

const joinParameters = (parameters: Parameter[], separator: string) =>
  parameters.filter(([, value]) => value).map((parameter) => parameter.join(separator));

const roundUp = (length?: number) => length && Math.ceil(length);

/** Returns a URL from which the image host or Unsplash serves a resized copy of the picture. */
export function processedUrl(url: string, options: TransformOptions = {}): string {
  // URLs without a host belong to the app's own pictures, which can't be resized.
  if (!url.trim() || url.startsWith('/')) return url;

  const transformOptions = getTransformOptions(options);
  return canServe(url, transformOptions)
    ? buildUnsplashUrl(url, transformOptions)
    : buildTransformUrl(cleanUrlForInhouse(url), transformOptions);
}

/** Returns a URL that loads the unchanged picture through the service's proxy. */
export const proxiedUrl = (url: string) =>
  `https://${PROXY_HOST}/1/proxy?url=${encodeURIComponent(url)}`;

/** Whether to let Unsplash resize the picture. This works only for its own pictures, and can't return metadata. */
const canServe = (url: string, { metadata }: Options) =>
  !metadata && url.startsWith(`https://${UNSPLASH_HOST}/`);

function buildUnsplashUrl(url: string, options: Options) {
  const { ar, blur, crop, dpr, effect, format, gravity, quality, trim, width, height } = options;
  const isResized = Boolean(width || height);
  const blurStrength = Number(/^blur:(\d+)/.exec(effect ?? '')?.[1] ?? blur);

  const parameters = joinParameters(
    [
      ['ar', ar],
      ['auto', !format && 'format'],
      ['blur', 9 * blurStrength],
      ['crop', gravity ? unsplashGravities[gravity] : unsplashGravities.auto],
      ['dpr', isResized && dpr],
      ['fit', isResized && unsplashCrops[crop]],
      ['fm', format],
      ['h', roundUp(height)],
      ['q', quality],
      ['trim', (trim || effect === 'trim') && 'auto'],
      ['w', roundUp(width)],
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

  const transforms = joinParameters(
    [
      ['a', align],
      ['ar', ar],
      ['c', isResized && crop],
      ['dpr', isResized && dpr],
      ['e', effect || (trim && 'trim')],
      ['g', gravity],
      ['h', roundUp(height)],
      ['q', quality],
      ['w', roundUp(width)],
    ],
    '_',
  );
  const query = joinParameters(
    [
      ['m', metadata && 1],
      ['t', transforms.join()],
      ['url', encodeURIComponent(url)],
    ],
    '=',
  );
  const path = `${metadata ? 1 : getPathVersion(url)}/image${format ? `.${format}` : ''}`;
  return `https://${INHOUSE_HOST}/${path}?${query.join('&')}`;
}

/**
 * Returns the version number for the image host's path: 1 for still pictures, 2 for GIFs, 3 if the host has to detect
 * the type.
 */
function getPathVersion(url: string) {
  if (/(png|jpe?g|webp)$/i.test(url)) return 1;
  return /gif$/i.test(url) ? 2 : 3;
}

/**
 * Returns the URL of the original picture for the image host to fetch. Removes an access token, and unwraps a URL that
 * already leads to the image host or its proxy.
 */
export function cleanUrlForInhouse(url: string): string {
  if (isTokenizedGcsUrl(url)) return tokenlessGcsUrl(url);
  if (!URL.canParse(url)) return url;
  const { hostname, searchParams } = new URL(url);
  return (INHOUSE_HOST_LIST.includes(hostname) && searchParams.get('url')) || url;
}

/** Whether the URL points to one of our storage buckets and has a token ("...?t=TOKEN"). */
export const isTokenizedGcsUrl = (url: string) =>
  /^https:\/\/corkel[^/?#]+\.storage\.googleapis\.com\/.+\?t=./.test(url);

export const tokenlessGcsUrl = (url: string) => url.replace(/\?.*$/s, '');

export const tokenFromGcsUrl = (url: string) => new URL(url).searchParams.get('t') ?? '';
