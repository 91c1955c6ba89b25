import { hasCapability } from '@/core/capabilities/hasCapability';
import type { RootStackParams } from '@/core/navigation/routes';
import { push } from '@/core/navigation/service';
import { NoResponseError } from '@/core/failureText';
import { Refusal, getRefusalReason } from '@/core/refusal';
import { showMessage } from '@/core/requests/alerts';
import { clearRequestAccess } from '@/core/store/appActions';
import type { BoardRecord } from '@/core/store/appSlice';
import { getStore } from '@/core/store/store';
import { whileSameScreen } from '@/core/whileSameScreen';
import { __ } from '@/i18n/runtime';
import type { DashboardWall } from '@/records/DashboardWall';
import type { Wall } from '@/records/Wall';
import { getPreviewMetadata } from '@/records/WallPreviewMetadata';
import { isForeignBoard } from './boardHost';
import { getConstructedUrlString } from './getConstructedUrlString';
import { getCorkelByUrl, getPathSegments } from './getCorkelByUrl';
import { type AccessPage, isCurrentScreen, openRequestAccess } from './linkScreens';
import { cancelLinkLoading, awaitUnlessCancelled } from './awaitUnlessCancelled';

/** A board from a list, a search or a lookup, with the fields that are needed to open it. */
export type OpenableBoard = {
  id?: number;
  /** The namespace and the name, joined by a slash. Search results don't contain them separately. */
  address?: string;
  namespace?: string;
  name?: string;
  links?: { show?: string };
  title?: string;
  background?: Wall['background'] | DashboardWall['background'];

  archived?: unknown;
  archivedAt?: string | null;
  is_archived?: boolean;
  isArchived?: boolean;

  /** This field and those below are only set if the service refused to return the board. */
  error?: unknown;
  errors?: unknown[];
  message?: string;
  private?: boolean;
  password?: boolean;
};

type ScreenParams = RootStackParams['CorkelScreen'];

export type OpenCorkelOptions = {
  /** Defaults to the board at `url`. */
  corkel?: OpenableBoard;
  url?: string | URL;
  /** If set, `corkel` is fetched from this host before it opens. */
  hostName?: string;
  /** Used instead of the signed-in user's token. */
  oauth_token?: string;
  /** The page to open for a restricted board. By default, this depends on whether the user is signed in. */
  page?: AccessPage;
  /** The ID of a post to open in full screen. */
  postToExpand?: number;
  /** Whether to open the board again if it is already open, for example because a post covers it. */
  shouldReopen?: boolean;
  hardBack?: boolean;
  /**
   * Wraps the lookup so that a late response is ignored. Defaults to `whileSameScreen`, which ignores the response once
   * the user has left the screen.
   */
  wait?: typeof whileSameScreen;
  /** Whether to show a spinner during the lookup. Not needed if the caller already shows one. */
  showSpinner?: boolean;
};

/**
 * Opens a board, or the page for requesting access to it. Use this instead of navigating to a board's screen directly.
 * Returns false if there is no board to open. If the user cancels or opens a newer link first, returns true so that the
 * caller doesn't show an error. Rejects if the board can't be loaded.
 */
export async function openCorkel(options: OpenCorkelOptions): Promise<boolean> {
  const { corkel, hostName, oauth_token: token } = options;
  const url = options.url && URL.canParse(String(options.url)) ? new URL(options.url) : undefined;
  if (corkel) {
    if (hostName) {
      return lookUp(new URL(getConstructedUrlString(corkel.address ?? '', hostName)), options);
    }
    cancelLinkLoading();
    return openFoundBoard(corkel, options, { url: url?.href });
  }
  if (!url) return false;
  const [namespace, name] = getPathSegments(url);
  // Paths below "/_" are the service's own pages, not boards.
  if (namespace === '_' || !name) return false;
  const shouldOpenPostComposerOnMount =
    url.searchParams.get('widget_action') === 'open_post_composer';
  return lookUp(url, options, { shouldOpenPostComposerOnMount }, token);
}

async function lookUp(
  url: URL,
  options: OpenCorkelOptions,
  linkParams: Partial<ScreenParams> = {},
  token?: string,
) {
  const { wait = whileSameScreen, showSpinner } = options;
  const board = await wait(awaitUnlessCancelled(getCorkelByUrl(url, token), { showSpinner }));
  if (!board) return true;
  return openFoundBoard(board, options, {
    ...linkParams,
    sentCorkelIsFullWall: true,
    url: url.href,
  });
}

/** Returns whether the user needs a password or an invitation to open a board. */
export const requiresAccess = (board: OpenableBoard): boolean =>
  Boolean(board.message === 'Unauthorized' || board.password || board.private);

const CommonErrors = {
  archived: () =>
    showMessage(
      __(
        'This corkel is archived, if you are the owner you will need to unarchive before viewing.',
      ),
      __('Archived Corkel'),
    ),
};

async function openFoundBoard(
  board: OpenableBoard,
  options: OpenCorkelOptions,
  extraParams: Partial<ScreenParams>,
): Promise<boolean> {
  if (board.error || board.errors?.length) throw new Refusal(getRefusalReason(board));
  if (board.archived || board.archivedAt || board.is_archived || board.isArchived) {
    await CommonErrors.archived();
    return true;
  }
  if (requiresAccess(board)) {
    if (!options.url) throw new Error(__('Invalid url.'));
    openRequestAccess(String(options.url), options.page);
    return true;
  }
  const { id } = board;
  if (!id) return false;
  if (extraParams.sentCorkelIsFullWall && !URL.canParse(String(board.links?.show))) {
    throw new NoResponseError('unreadable');
  }
  openBoardScreen({ ...board, id }, options, extraParams);
  return true;
}

function openBoardScreen(
  board: OpenableBoard & { id: number },
  { postToExpand, shouldReopen, hardBack = true, oauth_token: token }: OpenCorkelOptions,
  extraParams: Partial<ScreenParams>,
) {
  // The user has moved on to this board, so don't open the saved link after the next sign-in.
  getStore().dispatch(clearRequestAccess());
  // `SurfaceScreen` can only show the service's own boards.
  if (hasCapability('nativeSurface') && !isForeignBoard(extraParams)) {
    const [namespace = '', name = ''] = board.address?.split('/') ?? [];
    if (isCurrentScreen('SurfaceScreen', (shown) => shown.id === board.id)) return;
    push('SurfaceScreen', {
      id: board.id,
      namespace: board.namespace ?? namespace,
      name: board.name ?? name,
      token,
      previewMetadata: getPreviewMetadata(board),
    });
  } else {
    const corkel = board as BoardRecord;
    const mustOpen =
      shouldReopen || postToExpand !== undefined || extraParams.shouldOpenPostComposerOnMount;
    const isSame = (shown: ScreenParams) =>
      shown.corkel.id === corkel.id && isForeignBoard(shown) === isForeignBoard(extraParams);
    if (!mustOpen && isCurrentScreen('CorkelScreen', isSame)) return;
    push('CorkelScreen', { corkel, postToExpand, hardBack, oauthToken: token, ...extraParams });
  }
}
