/*
 * Turns each entry that was shared with the app into an item that can be posted, or into an error
 * item.
 */
import { localFiles } from '@/platform/localFiles';
import type { SharedDataEntry } from '@/platform/shareExtensionTypes';

/** Each item becomes a post, except those of type "error", which couldn't be loaded. `size` is in bytes. */
export type SharedItem =
  | { type: 'text'; body: string; size: 0 }
  | { type: 'link'; attachment: string; size: 0 }
  | { type: 'upload'; uri: string; name: string; size: number }
  | { type: 'error'; kind: 'missing-data' | 'file-not-found' };

/**
 * Missing data and missing files come back as items rather than rejections, so one of them doesn't
 * fail the whole batch in `useSharedItems`.
 */
export async function processSharedData({ type, value }: SharedDataEntry): Promise<SharedItem> {
  if (!value) return { type: 'error', kind: 'missing-data' };
  // A text file can also arrive as "text/plain", with its URI as the value. Without this check it
  // would be posted as a link, because a file URI parses as a URL.
  const isTextFile = value.startsWith('file:///') && value.endsWith('.txt');
  if (type === 'text/url' || (type === 'text/plain' && !isTextFile)) return linkOrText(value);
  if (!(await localFiles.exists(value))) return { type: 'error', kind: 'file-not-found' };
  return { type: 'upload', uri: value, name: value, size: await localFiles.size(value) };
}

function linkOrText(text: string): SharedItem {
  // The URL constructor throws on text without a scheme, such as "Buy milk", and that decides
  // between link and text.
  try {
    return { type: 'link', attachment: new URL(text).href, size: 0 };
  } catch {
    return { type: 'text', body: text, size: 0 };
  }
}
