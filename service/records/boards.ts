/*
 * Turns a stored board into the shapes that the app receives: the full record, the dashboard entry
 * and the search result. A board's readable address joins a namespace and its name, while a key
 * computed from its id gives links that depend on neither. The full record combines settings,
 * links, thumbnail and privacy policy. The other two start from a shared, shorter preview.
 */
import { toCamelCaseKeys, toSnakeCaseKeys } from '@/records/keyCase';
import { getCollaboratorRight, needsApproval, rightBits } from '../access';
import { staticHost } from '../configuration';
import type { Board } from '../data/boards';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import { avatarOf, tenantHostOf, publicUserRecord } from './users';

/**
 * Assumes that the owner exists in `data.users`; callers read the owner's fields without a check.
 */
export const ownerOf = (data: Data, { ownerId }: Board) =>
  data.users.find(({ id }) => id === ownerId)!;

/**
 * A board in a library uses the library's slug. If no library matches, the owner's username takes
 * its place, so moving a board into a library changes its address.
 */
const namespaceOf = (data: Data, board: Board) =>
  data.libraries.find(({ id }) => id === board.libraryId)?.slug ?? ownerOf(data, board).username;

export const boardPathOf = (data: Data, board: Board) =>
  `${namespaceOf(data, board)}/${board.settings.name}`;

/**
 * Depends only on the id, so the key survives a new name or library. Board 1 gives 104729, which
 * is "28t5" in base 36, so its key is "b28t5". `findBoard` computes the key of each board and
 * compares; it doesn't decode the key.
 */
const publicKeyOf = ({ id }: Board) => `b${(id * 104729).toString(36)}`;

/**
 * Finds a board by the two parts of its address, such as "ada" and "volcanoes". In links that the app creates, the
 * parts are "wall" and the board's public key.
 */
export const findBoard = (data: Data, namespace: string, name: string) =>
  data.boards.find((board) =>
    namespace === 'wall'
      ? publicKeyOf(board) === name
      : board.settings.name === name && namespaceOf(data, board) === namespace,
  );

/**
 * Builds the links from two bases: the readable page address, which changes with the board's name
 * or namespace, and the public key, which doesn't. Throws if the board's tenant has no
 * organisation.
 */
function linksOf(data: Data, board: Board) {
  const host = `https://${tenantHostOf(data, board.tenantId)}`;
  const page = `${host}/${boardPathOf(data, board)}`;
  const key = publicKeyOf(board);
  return {
    show: page,
    app: page,
    doodle: `${page}/doodle`,
    permanent: page,
    embed: `${host}/embed/${key}`,
    preview_embed: `${host}/embed/preview_embed/${key}`,
    snap: `${page}.png`,
    peek: `https://${staticHost}/boards/${board.id}.png`,
    print: `${host}/_/exports/document_status?public_key=${key}&print=1`,
    spreadsheet: `${page}.xlsx`,
    list: `${page}.csv`,
    screenshot: `${host}/_/exports/screenshot_status?public_key=${key}`,
    document: `${host}/_/exports/document_status?public_key=${key}`,
    deeplink: `corkel://corkel/${key}`,
    qr_code: `https://${staticHost}/qr_codes/${key}.png`,
    slideshow_qr_code: `https://${staticHost}/qr_codes/${key}_slideshow.png`,
    bot_viewable: `${page}?bot=1`,
  };
}

/** Returns a board's preview image. Its URL changes whenever the board changes so that the app loads the new image. */
const thumbnailOf = ({ id, updatedAt, settings: { background } }: Board) => ({
  url: `https://${staticHost}/boards/${id}.png?at=${Date.parse(updatedAt)}`,
  width: 600,
  height: 400,
  dominant_color: background.dominant_color,
  dominant_color_as_rgb: background.dominant_color_as_rgb,
});

/**
 * Converts the single right that a board grants into a number for each audience. A 'secret' board
 * puts the bits in `public` and leaves `tenant_access` at 0; 'logged_in_users_only' does the
 * reverse. A type in neither group leaves both at 0, so only the entries in `users` carry rights.
 */
function privacyPolicyOf({ id, ownerId, tenantId, access, isInGallery }: Board) {
  const { privacyType, right, collaborators } = access;
  const bits = rightBits[right];
  const isOpen = ['public', 'secret', 'password_protected'].includes(privacyType);
  // Matches by prefix, so a longer type that starts with either text counts too.
  const isForAccounts = /^org_wide|^logged_in/.test(privacyType);
  // Collaborators without a user id are left out of `users`, because they would otherwise end up
  // under the key "undefined".
  return {
    id: policyIdOf(id),
    wall_id: id,
    owner_id: ownerId,
    tenant_access: isForAccounts ? bits : 0,
    users: Object.fromEntries(
      collaborators
        .filter(({ userId }) => userId !== undefined)
        .map((collaborator) => [collaborator.userId, rightBits[collaborator.right]]),
    ),
    password_protected: privacyType === 'password_protected',
    is_moderated: false,
    is_listed: isInGallery || privacyType === 'public',
    public: isOpen ? bits : 0,
    public_access: isOpen ? bits : 0,
    tenant_id: tenantId,
    members_only: privacyType === 'logged_in_users_only',
  };
}

/**
 * Adds a fixed offset, so two boards can't share a policy id: board 7 gets 9007.
 */
export const policyIdOf = (boardId: number) => 9000 + boardId;

/**
 * The settings are spread first, so a computed field replaces a setting of the same name. `reader`
 * affects only `require_approval`. The upload limit is converted from megabytes to bytes: the
 * default of 250 gives 262,144,000.
 */
export const boardRecord = (data: Data, board: Board, reader?: User) => ({
  ...board.settings,
  require_approval: needsApproval(data, board, reader),
  id: board.id,
  address: boardPathOf(data, board),
  namespace: namespaceOf(data, board),
  headline: board.settings.title,
  public_key: publicKeyOf(board),
  public_tags: board.settings.public_tag_list,
  created_at: board.createdAt,
  updated_at: board.updatedAt,
  tenant_id: board.tenantId,
  library_id: board.libraryId,
  is_archived: board.archivedAt !== null,
  upload_limit: (ownerOf(data, board).uploadMegabytes ?? 250) * 1024 * 1024,
  thumbnail: thumbnailOf(board),
  builder: publicUserRecord(ownerOf(data, board)),
  privacy_policy: privacyPolicyOf(board),
  links: linksOf(data, board),
});

/**
 * Holds the fields that dashboard entries and search results share. The keys are camelCase, which
 * the dashboard uses as they are; `searchResultRecord` converts them.
 */
const previewOf = (data: Data, board: Board) => {
  const { background } = board.settings;
  const owner = ownerOf(data, board);
  return {
    title: board.settings.title,
    address: boardPathOf(data, board),
    createdAt: board.createdAt,
    updatedAt: board.updatedAt,
    background: {
      dominantColor: background.dominant_color,
      dominantColorAsRgb: background.dominant_color_as_rgb,
      fill: background.fill,
      width: background.width,
      height: background.height,
      url: background.url,
      effect: background.effect,
      luminanceName: background.luminance_name,
    },
    // Omit the thumbnail of an empty board, because it would show only the background.
    thumbnail: data.posts.some(({ boardId }) => boardId === board.id)
      ? toCamelCaseKeys(thumbnailOf(board))
      : null,
    builder: {
      id: owner.id,
      displayName: owner.name,
      avatar: avatarOf(owner),
      username: owner.username,
    },
  };
};

/**
 * Null means that no visit by this user is recorded.
 */
export const getLastVisit = (data: Data, board: Board, user: User) =>
  data.visits.find(({ userId, boardId }) => userId === user.id && boardId === board.id)?.at ?? null;

/**
 * Wraps the preview in an id, a type and `attributes`. The id is a string here, unlike in
 * `boardRecord`. The last visit and the collaborator right belong to the given user, so the result
 * can't be reused for another one.
 */
export function dashboardBoardRecord(data: Data, board: Board, user: User) {
  const { app, show, permanent } = linksOf(data, board);
  return {
    id: String(board.id),
    type: 'wall',
    attributes: {
      ...previewOf(data, board),
      libraryId: board.libraryId,
      name: board.settings.name,
      namespace: namespaceOf(data, board),
      archivedAt: board.archivedAt,
      lastPresentAt: getLastVisit(data, board, user),
      links: { app, show, permanent },
      viz: board.settings.viz,
      collaboratorRight: rightBits[getCollaboratorRight(board, user)],
    },
  };
}

/** Returns a board as a search result, with the matching words highlighted. */
export function searchResultRecord(data: Data, board: Board, words: string) {
  // Special characters are escaped so that they match literally; "c++" would otherwise be an
  // invalid pattern. The words are matched as one phrase, in any letter case.
  const pattern = new RegExp(`(${words.replace(/[.*+?^$()|[\]{}\\]/g, '\\$&')})`, 'gi');
  // `$1` puts back the text as it was found, so searching for "volc" highlights "Volc" in
  // "Volcanoes" and keeps its capital.
  const mark = (text: string) => text.replace(pattern, '<em>$1</em>');
  const preview = previewOf(data, board);
  const { description, public_tag_list: tags } = board.settings;
  return {
    ...toSnakeCaseKeys(preview),
    id: board.id,
    description,
    public_tags: tags.join(', '),
    highlighted_title: mark(preview.title),
    highlighted_description: mark(description),
    highlighted_address: mark(preview.address),
  };
}
