import { hasCapability } from '@/core/capabilities/hasCapability';
import type { RootStackParams } from '@/core/navigation/routes';
import { push } from '@/core/navigation/service';
import { Refusal, refusalOf } from '@/core/refusal';
import { alert } from '@/core/requests/alerts';
import type { BoardRecord } from '@/core/store/appState';
import { whileHere } from '@/core/whileHere';
import { __ } from '@/i18n/runtime';
import type { DashboardWall } from '@/records/DashboardWall';
import type { Wall } from '@/records/Wall';
import { getPreviewMetadata } from '@/records/WallPreviewMetadata';
import { getConstructedUrlString } from './getConstructedUrlString';
import { getCorkelByUrl, pathSegments } from './getCorkelByUrl';
import { type AccessPage, openRequestAccess } from './linkScreens';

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
};

/**
 * Opens a board, or the page to ask for access at. False means that there was nothing to open; a board that
 * cannot be found or read fails.
 */
export async function openCorkel(options: OpenCorkelOptions): Promise<boolean> {
  const { corkel, hostName, oauth_token: token, wait = whileHere } = options;
  if (corkel && !hostName) return decide(corkel, options);
  if (corkel && hostName) {
    const address = getConstructedUrlString(corkel.address ?? '', hostName);
    return decide(await wait(getCorkelByUrl(address)), options, { sentCorkelIsFullWall: true });
  }

  const url = options.url && URL.canParse(String(options.url)) && new URL(options.url);
  if (!url) return false;
  const [namespace, name] = pathSegments(url);
  // Below "_" lie the service's own pages.
  if (namespace === '_' || !name) return false;
  return decide(await wait(getCorkelByUrl(url, token)), options, {
    sentCorkelIsFullWall: true,
    shouldOpenPostComposerOnMount: url.searchParams.get('widget_action') === 'open_post_composer',
  });
}

const CommonErrors = {
  archived: () =>
    alert(
      __(
        'This corkel is archived, if you are the owner you will need to unarchive before viewing.',
      ),
      __('Archived Corkel'),
    ),
};

async function decide(
  board: OpenableBoard,
  options: OpenCorkelOptions,
  found: Partial<ScreenParams> = {},
): Promise<boolean> {
  if (board.error || board.errors?.length) throw new Refusal(refusalOf(board));
  if (board.archived || board.archivedAt || board.is_archived || board.isArchived) {
    await CommonErrors.archived();
    return true;
  }
  if (board.message === 'Unauthorized' || board.password || board.private) {
    if (!options.url) throw new Error(__('Invalid url.'));
    openRequestAccess(String(options.url), options.page);
    return true;
  }
  if (!board.id) return false;
  openBoardScreen(board, options, found);
  return true;
}

function openBoardScreen(
  board: OpenableBoard,
  { params, hardBack = true, oauth_token: token }: OpenCorkelOptions,
  found: Partial<ScreenParams>,
) {
  if (hasCapability('nativeSurface')) {
    const [namespace = '', name = ''] = board.address?.split('/') ?? [];
    push('SurfaceScreen', {
      namespace: board.namespace ?? namespace,
      name: board.name ?? name,
      token,
      previewMetadata: getPreviewMetadata(board),
    });
  } else {
    const corkel = board as BoardRecord;
    push('CorkelScreen', { corkel, ...params, hardBack, oauthToken: token, ...found });
  }
}
