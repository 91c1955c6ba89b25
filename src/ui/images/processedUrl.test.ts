import { cleanUrlForInhouse, processedUrl } from './processedUrl';
import { getTransformOptions, type TransformOptions } from './transformOptions';

jest.mock('@/platform/configuration', () => ({
  configuration: {
    imageHost: 'images.test',
    imageProxyHost: 'proxy.test',
    imageCdnHost: 'cdn.test',
  },
}));

const unsplash = 'https://images.unsplash.com/photo-1';

/** The URL as the image host or Unsplash decodes it. */
const getDecodedUrl = (url: string, options?: TransformOptions) => {
  const { host, pathname, search } = new URL(processedUrl(url, options));
  return `${host}${pathname}${decodeURIComponent(search)}`;
};

it.each<[string, TransformOptions, string]>([
  [
    'https://a.test/1f600.png',
    { width: 64, height: 64, crop: 'thumb', dpr: 2.625 },
    'images.test/1/image?t=c_thumb,dpr_3,h_64,w_64&url=https://a.test/1f600.png',
  ],
  [
    'https://a.test/b.JPEG',
    { preset: 'background', effect: 'blur:10', trim: true, width: 99.2, dpr: '2.5' },
    'images.test/1/image?t=c_lfill,dpr_3,e_blur:10,g_auto,w_100&url=https://a.test/b.JPEG',
  ],
  [
    'https://a.test/b.GIF',
    { preset: 'obscure' },
    'images.test/2/image.jpg?t=c_scale,dpr_1,e_blur:1000,h_60,w_60&url=https://a.test/b.GIF',
  ],
  ['https://a.test/b.png?v=2', {}, 'images.test/3/image?url=https://a.test/b.png?v=2'],
  ['file:///photo', { trim: true }, 'images.test/3/image?t=e_trim&url=file:///photo'],
  [unsplash, { metadata: true }, `images.test/1/image?m=1&url=${unsplash}`],
  [
    'http://images.unsplash.com/photo-1',
    {},
    'images.test/3/image?url=http://images.unsplash.com/photo-1',
  ],
  [
    'https://images.unsplash.com.evil.test/a.png',
    {},
    'images.test/1/image?url=https://images.unsplash.com.evil.test/a.png',
  ],
  [
    unsplash,
    { effect: 'blur:10' },
    'images.unsplash.com/photo-1?auto=format&blur=90&crop=faces,edges',
  ],
  [
    `${unsplash}?ixid=7`,
    {
      width: 10.5,
      height: 20,
      crop: 'lfill',
      gravity: 'north',
      dpr: 1,
      trim: true,
      format: 'webp',
    },
    'images.unsplash.com/photo-1?ixid=7&crop=top&dpr=1&fit=min&fm=webp&h=20&trim=auto&w=11',
  ],
])('converts the URL %s with the options %j to %s', (url, options, address) => {
  expect(getDecodedUrl(url, options)).toBe(address);
});

it.each(['', '/assets/anonymous.png'])('does not change the URL "%s"', (url) => {
  expect(processedUrl(url, { preset: 'avatar' })).toBe(url);
});

it.each([
  [processedUrl('https://a.test/b.png?v=1&w=2', { width: 5 }), 'https://a.test/b.png?v=1&w=2'],
  ['https://cdn.test/x?url=https%3A%2F%2Fa.test%2Fb.png', 'https://a.test/b.png'],
  ['https://cdn.test/x.png', 'https://cdn.test/x.png'],
  [
    'https://corkel-up.storage.googleapis.com/a.png?t=secret&v=1',
    'https://corkel-up.storage.googleapis.com/a.png',
  ],
  [
    'https://corkel-up.storage.googleapis.com/a.png?v=1',
    'https://corkel-up.storage.googleapis.com/a.png?v=1',
  ],
  ['no address', 'no address'],
])('for "%s", the URL of the original picture is "%s"', (url, picture) => {
  expect(cleanUrlForInhouse(url)).toBe(picture);
});

it.each<[TransformOptions, TransformOptions]>([
  [
    { width: 100, height: 50, breakpoint: true },
    { width: 120, height: 60 },
  ],
  [{ width: 100, breakpoint: 80 }, { width: 160 }],
  [
    { preset: 'avatar', crop: '' },
    { crop: 'limit', gravity: 'auto' },
  ],
  [
    { preset: 'peek', gravity: undefined },
    { gravity: 'auto', ar: 2 },
  ],
  [
    { preset: 'icon', gravity: undefined },
    { gravity: undefined, crop: 'thumb' },
  ],
])('resolves the transform options %j to %j', (options, expected) => {
  expect(getTransformOptions(options)).toMatchObject(expected);
});
