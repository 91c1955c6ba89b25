import { nanoid } from 'nanoid';
import {
  hasClipboardImage,
  hasClipboardText,
  readClipboard,
  readClipboardAddress,
  readClipboardImage,
} from '@/platform/clipboard';
import { localFiles } from '@/platform/localFiles';
import type { UploadFile } from '../../uploader/uploadTask';

/** What the clipboard holds, as far as its row in the picker tells. */
export type ClipboardContentState =
  { type: 'empty' } | { type: 'image' } | { type: 'url'; hostname: string } | { type: 'string' };

export type ClipboardData =
  | { type: 'empty' }
  | { type: 'image'; file: UploadFile }
  | { type: 'url'; url: URL }
  | { type: 'string'; string: string };

const asUrl = (text: string) => (URL.canParse(text) ? new URL(text) : undefined);

/** Looks without taking a picture over, which can be large. */
export async function lookAtClipboard(): Promise<ClipboardContentState> {
  if (await hasClipboardImage()) return { type: 'image' };
  // Whatever cannot be read is no address. It may be a text all the same.
  const url = asUrl(await readClipboardAddress().catch(() => ''));
  if (url) return { type: 'url', hostname: url.hostname };
  return { type: (await hasClipboardText()) ? 'string' : 'empty' };
}

export async function loadClipboardData(): Promise<ClipboardData> {
  const picture = (await hasClipboardImage()) && (await readClipboardImage());
  if (picture) return { type: 'image', file: await savePicture(picture) };

  const address = await readClipboardAddress();
  const url = asUrl(address);
  if (url) return { type: 'url', url };
  // Android tells its owner of every reading, so a text that was no address is not read again.
  const string = address || (await readClipboard());
  return string ? { type: 'string', string } : { type: 'empty' };
}

async function savePicture(picture: string): Promise<UploadFile> {
  const name = `${nanoid()}.png`;
  const type = 'image/png';
  const base64 = picture.replace(/^data:image\/[^;]+;base64,/, '');
  const uri = await localFiles.writeToCache(name, base64, type);
  return { uri, name, size: await localFiles.size(uri), type, isTemporary: true };
}
