/*
 * Answers questions about a board as a whole: its figures, the values for embedding it and the QR
 * code that leads to it. The summary needs the right to read the board and the LTI settings need
 * the right to administer it, while the QR route finds the board by the key in the picture's file
 * name. The figures are computed from `data` for each request, so no counters need to be kept up
 * to date.
 */
import { renderSVG } from 'uqr';
import { requireBoard } from '../access';
import { rootHost, staticHost } from '../configuration';
import type { Board, PrivacyType } from '../data/boards';
import type { Data } from '../data/data';
import { pngReply } from '../pictures/render';
import { boardRecord, findBoard } from '../records/boards';
import { postsOf } from '../records/posts';
import { notFoundReply } from '../replies';
import type { Router } from '../router';

/**
 * The `Record` type demands a text for each privacy type, so a new type without one fails the type
 * check.
 */
const privacyTexts: Record<PrivacyType, string> = {
  private: 'Private',
  public: 'Public',
  password_protected: 'Password protected',
  secret: 'Secret',
  logged_in_users_only: 'Logged-in visitors only',
  org_wide_listed: 'Organization-wide',
  org_wide_unlisted: 'Organization-wide, with the link',
  library_wide_listed: 'Library-wide',
  library_wide_unlisted: 'Library-wide, with the link',
};

function summaryOf(data: Data, board: Board) {
  const record = boardRecord(data, board);
  const posts = postsOf(data, board);
  // Comments and reactions name only their post, so `countOf` needs the IDs of the board's posts
  // to find those that belong here.
  const postIds = new Set(posts.map(({ id }) => id));
  const countOf = (responses: { postId: number }[]) =>
    responses.filter(({ postId }) => postIds.has(postId)).length;
  // Takes the upload's ID from the attachment's address: ".../uploads/abc/photo.png" gives "abc".
  // Posts without an upload, or with one that no longer exists, add 0.
  const bytes = posts
    .map(({ content }) => /\/uploads\/([^/]+)/.exec(content.attachment ?? '')?.[1] ?? '')
    .reduce((sum, id) => sum + (data.uploads.get(id)?.content.length ?? 0), 0);
  // An author with several posts counts as one contributor. The size is divided by 1,048,576, so
  // 1,572,864 bytes become "1.5 MB".
  return {
    peek_url: record.links.peek,
    title: record.title,
    description: record.description,
    builder: record.builder,
    created_at: record.created_at,
    updated_at: record.updated_at,
    privacy: privacyTexts[board.access.privacyType],
    wishes: posts.length,
    comments: countOf(data.comments),
    reactions: countOf(data.reactions),
    contributors: new Set(posts.map(({ authorId }) => authorId)).size,
    storage_used: `${(bytes / 1_048_576).toFixed(1)} MB`,
  };
}

/** Returns the values that a teacher enters in a learning platform to embed the board there (LTI). */
const getLtiSettings = (id: number, publicKey: string) => ({
  callback_url: `https://${rootHost}/lti/launch`,
  consumer_key: `school-${id}`,
  shared_secret: `secret-of-${publicKey}`,
  icon_url: `https://${staticHost}/logos/corkel.png`,
  custom_parameters: {
    default: `corkel=${publicKey}`,
    remake: `corkel=${publicKey}\nremake=true`,
  },
});

export function boardInfoRoutes(router: Router, data: Data) {
  router.get('/walls/{id}/summary', (request) =>
    summaryOf(data, requireBoard(data, request, request.params.id, 'read')),
  );
  router.get('/api/1/walls/{id}/lti_info', (request) => {
    const board = requireBoard(data, request, request.params.id, 'administer');
    const attributes = getLtiSettings(board.id, boardRecord(data, board).public_key);
    return { data: { attributes } };
  });
  router.on(staticHost).get('/qr_codes/{name}', ({ params: { name = '' } }) => {
    // The key is matched lazily because `\w` includes the underscore. "ab12_slideshow.png" gives
    // the key "ab12" and the suffix, whereas a greedy match would take "ab12_slideshow" as the
    // key.
    const [, key = '', slideshow] = /^(\w+?)(_slideshow)?\.png$/.exec(name) ?? [];
    const board = findBoard(data, 'wall', key);
    if (!board) return notFoundReply;
    const { show } = boardRecord(data, board).links;
    // Draws the code as SVG, with 12 pixels for each module and a border of 2 modules, and leaves
    // the PNG reply to `pngReply`.
    return pngReply(
      renderSVG(slideshow ? `${show}/slideshow` : show, { pixelSize: 12, border: 2 }),
    );
  });
}
