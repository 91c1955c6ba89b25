import { nanoid } from 'nanoid';
import {
  hasClipboardImage,
  hasClipboardText,
  readClipboard,
  readClipboardUrl,
  readClipboardImage,
} from '@/platform/clipboard';
import { localFiles } from '@/platform/localFiles';
import type { UploadFile } from '../../uploader/uploadTask';

/** The type of the clipboard's content, without the content itself. */
export type ClipboardContentState =
  { type: 'empty' } | { type: 'image' } | { type: 'url'; hostname: string } | { type: 'string' };

export type ClipboardData =
  | { type: 'empty' }
  | { type: 'image'; file: UploadFile }
  | { type: 'url'; url: URL }
  | { type: 'string'; string: string };

const asUrl = (text: string) => (URL.canParse(text) ? new URL(text) : undefined);

/**
 * Returns the type of the clipboard's content. Doesn't read the content if it is a picture, because it can be large.
 */
export async function getClipboardState(): Promise<ClipboardContentState> {
  if (await hasClipboardImage()) return { type: 'image' };
  // Ignore errors: if no URL can be read, the clipboard may still contain text.
  const url = asUrl(await readClipboardUrl().catch(() => ''));
  if (url) return { type: 'url', hostname: url.hostname };
  return { type: (await hasClipboardText()) ? 'string' : 'empty' };
}

export async function loadClipboardData(): Promise<ClipboardData> {
  const picture = (await hasClipboardImage()) && (await readClipboardImage());
  if (picture) return { type: 'image', file: await savePicture(picture) };

  const urlText = await readClipboardUrl();
  const url = asUrl(urlText);
  if (url) return { type: 'url', url };
  // Android notifies the user each time an app reads the clipboard, so don't read the same text again.
  const string = urlText || (await readClipboard());
  return string ? { type: 'string', string } : { type: 'empty' };
}

async function savePicture(picture: string): Promise<UploadFile> {
  const name = `${nanoid()}.png`;
  const type = 'image/png';
  const base64 = picture.replace(/^data:image\/[^;]+;base64,/, '');
  const uri = await localFiles.writeToCache(name, base64, type);
  return { uri, name, size: await localFiles.size(uri), type, isTemporary: true };
}
