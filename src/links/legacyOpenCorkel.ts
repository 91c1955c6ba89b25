import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParams } from '@/core/navigation/routes';
import { failureText } from '@/core/failureText';
import { __ } from '@/i18n/runtime';
import * as links from './linkScreens';
import { requiresAccess, type OpenableBoard, openCorkel as openBoard } from './openCorkel';

// Older screens use these functions to open boards. New code calls `openCorkel` from `openCorkel.ts` directly.

type Navigator = Pick<NativeStackNavigationProp<RootStackParams>, 'push'>;
type OnError = (text: string) => void;

/**
 * The URL of the board that is being opened. The page for requesting access needs it, because the response for a
 * restricted board contains no URL.
 */
let requestAccessUri = '';
export const getRequestAccessUri = () => requestAccessUri;

export async function openCorkelURL(_navigator: Navigator, url: string, onError: OnError) {
  requestAccessUri = url;
  await open({ url }, onError);
  if (requestAccessUri === url) requestAccessUri = '';
}

export function openCorkel(_navigator: Navigator, corkel: OpenableBoard, onError: OnError): void {
  const url = requestAccessUri || undefined;
  requestAccessUri = '';
  if (requiresAccess(corkel) && !url)
    onError(__('You do not have permission to access this corkel.'));
  else void open({ corkel, url }, onError);
}

export function openRequestAccess(_navigator: Navigator, url: string): void {
  requestAccessUri = '';
  links.openRequestAccess(url);
}

async function open(options: Parameters<typeof openBoard>[0], onError: OnError) {
  try {
    const isOpen = await openBoard({ ...options, hardBack: false });
    if (!isOpen) onError(failureText(undefined));
  } catch (failure) {
    onError(failureText(failure));
  }
}
