import { hasCapability } from '@/core/capabilities/hasCapability';
import type { RootStackParams } from '@/core/navigation/routes';
import { push } from '@/core/navigation/service';
import { NoAnswer } from '@/core/failureText';
import { Refusal, refusalOf } from '@/core/refusal';
import { showMessage } from '@/core/requests/alerts';
import { clearRequestAccess } from '@/core/store/appActions';
import type { BoardRecord } from '@/core/store/appState';
import { getStore } from '@/core/store/store';
import { whileHere } from '@/core/whileHere';
import { __ } from '@/i18n/runtime';
import type { DashboardWall } from '@/records/DashboardWall';
import type { Wall } from '@/records/Wall';
import { getPreviewMetadata } from '@/records/WallPreviewMetadata';
import { isForeignBoard } from './boardHost';
import { getConstructedUrlString } from './getConstructedUrlString';
import { getCorkelByUrl, pathSegments } from './getCorkelByUrl';
import { type AccessPage, isInFront, openRequestAccess } from './linkScreens';
import { endLinkWait, newestLink } from './newestLink';

/**
 * What is read of a board here. The records of lists, searches and lookups all fit, and a lookup can also
 * bring the reason why there is none.
 */
export type OpenableBoard = {
  id?: number;
  /** Namespace and name, with a slash between them. A search knows them in this form alone. */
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

  error?: unknown;
  errors?: unknown[];
  message?: string;
  private?: boolean;
  password?: boolean;
};

type ScreenParams = RootStackParams['CorkelScreen'];

export type OpenCorkelOptions = {
  /** A board that the caller holds; without it the one at `url` is looked up. */
  corkel?: OpenableBoard;
  url?: string | URL;
  /** Looks `corkel` up again on this host. */
  hostName?: string;
  /** Counts in place of the stored token. */
  oauth_token?: string;
  /** Who asks for access, should the board be closed to them: whoever uses the app, unless this says otherwise. */
  page?: AccessPage;
  /** More for the board's web page, such as the post to expand. */
  params?: Partial<ScreenParams>;
  hardBack?: boolean;
  /** Whose answer the lookup's is: it goes to the screen that asked, unless this says otherwise. */
  wait?: typeof whileHere;
  /** For whoever shows no wait of their own. */
  showWait?: boolean;
};

/**
 * The one road to a board: it opens the board, or the page to ask for access at. False means that there was nothing to
 * open; a board that cannot be found or read fails. What a newer link has overtaken needs nothing more.
 */
export async function openCorkel(options: OpenCorkelOptions): Promise<boolean> {
  const { corkel, hostName, oauth_token: token } = options;
  const url = options.url && URL.canParse(String(options.url)) ? new URL(options.url) : undefined;
  if (corkel && !hostName) {
    endLinkWait();
    return decide(corkel, options, { url: url?.href });
  }
  if (corkel && hostName) {
    return lookUp(new URL(getConstructedUrlString(corkel.address ?? '', hostName)), options);
  }

  if (!url) return false;
  const [namespace, name] = pathSegments(url);
  // Below "_" lie the service's own pages.
  if (namespace === '_' || !name) return false;
  const shouldOpenPostComposerOnMount =
    url.searchParams.get('widget_action') === 'open_post_composer';
  return lookUp(url, options, { shouldOpenPostComposerOnMount }, token);
}

async function lookUp(
  url: URL,
  options: OpenCorkelOptions,
  asked: Partial<ScreenParams> = {},
  token?: string,
) {
  const { wait = whileHere, showWait: isSeen } = options;
  const board = await wait(newestLink(getCorkelByUrl(url, token), { isSeen }));
  if (!board) return true;
  return decide(board, options, { ...asked, sentCorkelIsFullWall: true, url: url.href });
}

/** Whether a board needs a password or an invitation that this person has not. */
export const isClosed = (board: OpenableBoard): boolean =>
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

async function decide(
  board: OpenableBoard,
  options: OpenCorkelOptions,
  found: Partial<ScreenParams>,
): Promise<boolean> {
  if (board.error || board.errors?.length) throw new Refusal(refusalOf(board));
  if (board.archived || board.archivedAt || board.is_archived || board.isArchived) {
    await CommonErrors.archived();
    return true;
  }
  if (isClosed(board)) {
    if (!options.url) throw new Error(__('Invalid url.'));
    openRequestAccess(String(options.url), options.page);
    return true;
  }
  const { id } = board;
  if (!id) return false;
  if (found.sentCorkelIsFullWall && !URL.canParse(String(board.links?.show))) {
    throw new NoAnswer('unreadable');
  }
  openBoardScreen({ ...board, id }, options, found);
  return true;
}

function openBoardScreen(
  board: OpenableBoard & { id: number },
  { params, hardBack = true, oauth_token: token }: OpenCorkelOptions,
  found: Partial<ScreenParams>,
) {
  // Whoever looks at a board by now has given up what they wanted to sign in for.
  getStore().dispatch(clearRequestAccess());
  // The app itself draws the service's own boards alone.
  if (hasCapability('nativeSurface') && !isForeignBoard(found)) {
    const [namespace = '', name = ''] = board.address?.split('/') ?? [];
    if (isInFront('SurfaceScreen', (shown) => shown.id === board.id)) return;
    push('SurfaceScreen', {
      id: board.id,
      namespace: board.namespace ?? namespace,
      name: board.name ?? name,
      token,
      previewMetadata: getPreviewMetadata(board),
    });
  } else {
    const corkel = board as BoardRecord;
    const isPlain = !params && !found.shouldOpenPostComposerOnMount;
    const isSame = (shown: ScreenParams) =>
      shown.corkel.id === corkel.id && isForeignBoard(shown) === isForeignBoard(found);
    if (isPlain && isInFront('CorkelScreen', isSame)) return;
    push('CorkelScreen', { corkel, ...params, hardBack, oauthToken: token, ...found });
  }
}
