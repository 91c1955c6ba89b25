/*
 * Draws pictures on request and serves them as PNG or JPEG, mostly on the static host. The image
 * and proxy routes take the address of another picture, and readPicture resolves it by calling the
 * matching handler of the same router in this process. The bytes it returns are then measured,
 * transformed or passed on unchanged. An address that leads to no picture ends in the not-found
 * reply.
 */
import sharp from 'sharp';
import { staticHost } from '../configuration';
import type { Board } from '../data/boards';
import type { Data } from '../data/data';
import { getEmojiCode } from '../data/emojis';
import { slugOf, wallpapers } from '../data/wallpapers';
import {
  drawAttachmentPlaceholder,
  drawAvatar,
  drawBoardInFormat,
  drawEmblem,
  readEmojiSvg,
  drawPostImage,
  svg,
  drawWallpaper,
} from '../pictures/drawings';
import { drawFormatPicture } from '../pictures/boardFormats';
import { jpegReply, pngReply } from '../pictures/render';
import { transform } from '../pictures/transform';
import { visiblePostsOf } from '../records/posts';
import { binaryReply, notFoundReply, Reply } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { appLogo } from '../html';

/**
 * The address contains the slug of a wallpaper's name, so the stored name goes through slugOf
 * before the comparison. Group and slug must both match.
 */
const findWallpaper = ({ group, name }: ServiceRequest['params']) =>
  wallpapers.find((one) => one.group === group && slugOf(one.name) === name);

/** Returns the image at a URL if this service simulates its host. Never downloads anything. */
export async function readPicture(router: Router, address: string, request: ServiceRequest) {
  // The parse check has to come before new URL, which throws on malformed input. Addresses with
  // another scheme, such as data, and relative addresses give undefined.
  if (!/^https?:/.test(address) || !URL.canParse(address)) return undefined;
  const { host, pathname, searchParams: query } = new URL(address);
  const route = router.find('GET', host, pathname);
  if (!route) return undefined;
  const { params, handler } = route;
  // The handler must see the inner address, so host, path, query and params replace those of the
  // outer request, and the remaining fields carry over. With the outer params, a placeholder such
  // as {id} would have no value or the wrong one.
  const reply = await handler({ ...request, host, path: pathname, query, params });
  // Handlers can also return plain objects or replies of another type. Those count as no picture,
  // so callers only have to check for undefined.
  const isPicture = reply instanceof Reply && reply.headers['content-type']?.startsWith('image/');
  return isPicture ? (reply.body as Buffer) : undefined;
}

/** Draws a preview of a board with the posts that everyone can see. */
export function drawBoardPreview(data: Data, board: Board): string {
  const { background, viz } = board.settings;
  // Only the end of the background URL is compared, so its host and leading path make no
  // difference. A background that is no known wallpaper falls back to a rectangle in its dominant
  // colour.
  const found = wallpapers.find(({ group, name }) =>
    background.url.endsWith(`/${group}/${slugOf(name)}.png`),
  );
  const ground = found
    ? drawWallpaper(found, 600, 400)
    : `<rect width="600" height="400" fill="${background.dominant_color_as_rgb}"/>`;
  // An attachment that ends in /pictures/0a1f.jpg gives 0a1f. A post without such an attachment
  // gives an empty string, so the list keeps one entry per post, in the same order.
  const pictures = visiblePostsOf(data, board).map(
    ({ content }) => /\/pictures\/([\da-f-]+)\.jpg$/.exec(content.attachment ?? '')?.[1] ?? '',
  );
  return drawBoardInFormat(viz, ground, pictures);
}

function drawnPictureRoutes(router: Router, data: Data) {
  router.get('/icons/png/{code}.png', ({ params }) => {
    const drawing = readEmojiSvg(params.code!, 'width="256" height="256"');
    return drawing ? pngReply(drawing) : notFoundReply;
  });

  // Routes added through files belong to the static host, while the icon route above is added to
  // the router itself.
  const files = router.on(staticHost);
  files.get('/avatars/{id}.png', ({ params }) => {
    const id = Number(params.id);
    // An unknown ID still gets an avatar, drawn from an object that holds nothing but the ID.
    return pngReply(drawAvatar(data.users.find((user) => user.id === id) ?? { id }));
  });
  files.get('/emblems/{code}.png', ({ params }) => pngReply(drawEmblem(params.code!)));
  files.get('/logos/{label}.png', ({ params }) => {
    const emojis: Record<string, string> = { acme: '🎓', fjordskolen: '🏔️' };
    // A label that is not in the table gets the app logo, scaled up 9 times on a 400 by 400
    // canvas.
    const found = emojis[params.label!];
    return pngReply(
      found
        ? drawEmblem(getEmojiCode(found))
        : svg(400, 400, `<g transform="scale(9)">${appLogo.text}</g>`),
    );
  });
  files.get('/pictures/{name}.jpg', ({ params }) => jpegReply(drawPostImage(params.name!)));
  files.get('/offered/{name}.jpg', async ({ params }) => {
    // The reply is rebuilt with the same status, headers and body, so that just the file name is
    // added.
    const { status, headers, body } = await jpegReply(drawPostImage(params.name!));
    // Suggests a malicious file name so that tests can check that the app doesn't use it unchanged.
    const disposition = 'attachment; filename="../../evil.png"';
    return new Reply(status, { ...headers, 'content-disposition': disposition }, body);
  });

  files.get('/wallpaper/{group}/{name}.png', ({ params }) => {
    const found = findWallpaper(params);
    if (!found) return notFoundReply;
    // The canvas and the drawing both take this pair, because they have to agree on the size.
    // Patterns are 240 by 240, and other groups are 1600 by 1200.
    const [width, height] = found.group === 'patterns' ? [240, 240] : [1600, 1200];
    return pngReply(svg(width, height, drawWallpaper(found, width, height)));
  });
  files.get('/wallpaper_thumbnails/{group}/{name}.png', ({ params }) => {
    const found = findWallpaper(params);
    return found ? pngReply(svg(320, 240, drawWallpaper(found, 320, 240))) : notFoundReply;
  });
  files.get('/tavermund/fallback/{kind}/{scheme}-gray.png', ({ params }) => {
    const drawing = drawAttachmentPlaceholder(params.kind!, params.scheme!);
    return drawing ? pngReply(drawing) : notFoundReply;
  });

  files.get('/boards/{id}.png', ({ params }) => {
    const board = data.boards.find(({ id }) => id === Number(params.id));
    return board ? pngReply(drawBoardPreview(data, board)) : notFoundReply;
  });
  files.get('/formats/{format}/{kind}.png', ({ params }) => {
    const drawing = drawFormatPicture(params.format!, params.kind!);
    return drawing ? pngReply(drawing) : notFoundReply;
  });
}

export function pictureRoutes(router: Router, data: Data) {
  drawnPictureRoutes(router, data);

  // Simulates the image host. The first path segment names the kind of image, which makes no difference here.
  const transformed = async (request: ServiceRequest) => {
    const { query, params } = request;
    const picture = await readPicture(router, query.get('url') ?? '', request);
    if (!picture) return notFoundReply;
    // With m=1, the caller gets facts about the picture instead of the picture. Sharp reports
    // pages only for formats that can hold several, so the default of 1 makes a still image not
    // animated, while a GIF with 12 frames has 12 pages and is animated.
    if (query.get('m') === '1') {
      const { width, height, format, hasAlpha, pages = 1 } = await sharp(picture).metadata();
      return { width, height, format, has_alpha: hasAlpha, is_animated: pages > 1 };
    }
    return transform(picture, query.get('t') ?? '', params.format);
  };
  // This route has no format placeholder, so params.format is undefined in transform. The next one
  // passes on the extension from the path.
  router.get('/{kind}/image', transformed);
  router.get('/{kind}/image.{format}', transformed);
  router.get('/*/proxy', async (request) => {
    const picture = await readPicture(router, request.query.get('url') ?? '', request);
    if (!picture) return notFoundReply;
    // The content type comes from the decoded bytes and not from the extension in the address. The
    // bytes themselves are sent unchanged.
    return binaryReply(`image/${(await sharp(picture).metadata()).format}`, picture);
  });
}
