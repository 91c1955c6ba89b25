import { configuration } from '@/platform/configuration';
import type { PreviewPicture } from './previewPicture';
import type { Link } from './Link';
import { LinkHelpers } from './LinkHelpers';

type Size = { width?: number; height?: number };
type Embed = Size & { code: string };

const { rootHost, fileProxyHost, ampCacheHost } = configuration;

/** Returns the HTML that embeds a link's content. `code` is empty if the content can't be embedded. */
export function makeEmbedCode(link: Link, picture: PreviewPicture): Embed {
  const { embed_code: code, amp_url: ampUrl } = link;
  const address = encodeURIComponent(link.url);
  const player = `https://${rootHost}/tavermund/play?url=${address}`;

  if (LinkHelpers.isAudio(link) && LinkHelpers.isStatic(link)) {
    return sizedIframe(player, { width: 640, height: 640 });
  }
  if (LinkHelpers.isVideo(link) && LinkHelpers.isStatic(link) && !code) {
    return sizedIframe(player, { width: 640, height: 360 });
  }
  if (LinkHelpers.isPhoto(link) && !code) {
    const { url, width, height } = picture;
    return { code: makeImgTag(url, { width, height }), width, height };
  }
  if (LinkHelpers.isFile(link)) {
    return { code: makeIframeTag(`https://${rootHost}/tavermund/download_file?url=${address}`) };
  }
  if (LinkHelpers.isPdf(link)) {
    return { code: makeIframeTag(`https://${fileProxyHost}/proxy?url=${address}`) };
  }
  if (LinkHelpers.isPlainText(link)) {
    return { code: makeIframeTag(`https://${rootHost}/tavermund/textview?url=${address}`) };
  }
  if (LinkHelpers.isAmpablePage(link)) {
    const page = `https://${ampCacheHost}/c/${ampUrl!.replace(/https?:\/\//, '')}`;
    return { code: makeIframeTag(page, { isFixedWidth: true }) };
  }
  if (!code || code.includes('peerlook') || LinkHelpers.isCorkel(link)) return { code: '' };
  return { code };
}

const sizedIframe = (url: string, size: Size): Embed => ({
  code: makeIframeTag(url, size),
  ...size,
});

/** Escapes the characters that could end the attribute or its tag, because URLs can come from any web page. */
const attribute = (name: string, value: string | number) =>
  ` ${name}="${String(value).replace(/["<>]/g, encodeURIComponent)}"`;

function makeIframeTag(
  url: string,
  { width, height, isFixedWidth }: Size & { isFixedWidth?: boolean } = {},
) {
  const attributes = [
    attribute('src', url),
    attribute('frameborder', 0),
    ' allowfullscreen allowtransparency',
    isFixedWidth && attribute('class', 'is-fixed-width'),
    width && attribute('width', width),
    height && attribute('height', height),
  ];
  return `<iframe${attributes.filter(Boolean).join('')}></iframe>`;
}

function makeImgTag(url: string, { width = 0, height = 0 }: Size) {
  const size = width > 0 && height > 0 && attribute('width', width) + attribute('height', height);
  return `<img${attribute('src', url)}${size || ''} />`;
}
