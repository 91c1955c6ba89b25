import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParams } from '@/core/navigation/routes';
import { failureText } from '@/core/failureText';
import { __ } from '@/i18n/runtime';
import * as links from './linkScreens';
import { isClosed, type OpenableBoard, openCorkel as openBoard } from './openCorkel';

// The older screens' functions to open a board. They all lead to `openCorkel`, which new code calls itself.

type Navigator = Pick<NativeStackNavigationProp<RootStackParams>, 'push'>;
type OnError = (text: string) => void;

/** What is being opened. The reply for a refused board does not name the address to ask access at. */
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
  if (isClosed(corkel) && !url) onError(__('You do not have permission to access this corkel.'));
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
