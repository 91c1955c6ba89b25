import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { hasCapability } from '@/core/capabilities/hasCapability';
import type { RootStackParams } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import type { BoardRecord } from '@/core/store/appState';
import { __ } from '@/i18n/runtime';
import type { Wall } from '@/records/Wall';
import { getWallPreviewMetadata } from '@/records/WallPreviewMetadata';

type Navigator = Pick<NativeStackNavigationProp<RootStackParams>, 'push'>;
type OnError = (text: string) => void;

/** What a lookup brings: the board, or why this person may not see it. */
type LookupResult = Partial<BoardRecord> & {
  private?: boolean;
  password?: boolean;
  message?: string;
};

/** What is being opened. The reply for a refused board does not name the address to ask access at. */
let requestAccessUri = '';
export const getRequestAccessUri = () => requestAccessUri;

export async function openCorkelURL(navigator: Navigator, url: string, onError: OnError) {
  requestAccessUri = url;
  let board: BoardRecord;
  try {
    board = await RequestClass.findCorkel(url);
  } catch (failure) {
    requestAccessUri = '';
    onError(failure as string);
    return;
  }
  // Another board may have been asked for, and opened, in the meantime.
  requestAccessUri = url;
  openCorkel(navigator, board, onError);
}

export function openCorkel(navigator: Navigator, result: LookupResult, onError: OnError): void {
  if (result.private || result.password || result.message === 'Unauthorized') {
    if (requestAccessUri) openRequestAccess(navigator, requestAccessUri);
    else onError(__('You do not have permission to access this corkel.'));
    return;
  }
  requestAccessUri = '';
  if (!result.id) onError(__('Something went wrong. Please try again.'));
  else if (hasCapability('nativeSurface')) pushSurface(navigator, result as Wall);
  else navigator.push('CorkelScreen', { corkel: result as BoardRecord });
}

function pushSurface(navigator: Navigator, board: Wall) {
  const { namespace, name } = board;
  const previewMetadata = getWallPreviewMetadata(board);
  navigator.push('SurfaceScreen', { namespace, name, previewMetadata });
}

export function openRequestAccess(navigator: Navigator, url: string): void {
  requestAccessUri = '';
  navigator.push('BlankScreen', {
    page: RequestClass.userId ? 'accessUser' : 'accessGuest',
    title: __('Request access'),
    canGoForward: true,
    uri: url,
  });
}
