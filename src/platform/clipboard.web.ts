/** Whether the user has already allowed this page to read the clipboard. If not, browsers would ask at every read. */
async function canReadClipboard(): Promise<boolean> {
  const name = 'clipboard-read' as PermissionName;
  // Throws in browsers that have no such permission.
  const permission = await navigator.permissions.query({ name }).catch(() => undefined);
  return permission?.state === 'granted';
}

export const readClipboard = async (): Promise<string> =>
  (await canReadClipboard()) ? navigator.clipboard.readText() : '';

/** Use this when the user has asked to paste. Unlike `readClipboard`, it may show a permission prompt. */
export const getTextToPaste = (): Promise<string> => navigator.clipboard.readText().catch(() => '');

export const writeClipboard = (text: string): Promise<void> => navigator.clipboard.writeText(text);

async function getClipboardItem(type: string): Promise<ClipboardItem | undefined> {
  const items = (await canReadClipboard()) ? await navigator.clipboard.read() : [];
  return items.find(({ types }) => types.includes(type));
}

export const hasClipboardText = async (): Promise<boolean> =>
  Boolean(await getClipboardItem('text/plain'));
export const hasClipboardImage = async (): Promise<boolean> =>
  Boolean(await getClipboardItem('image/png'));

export async function readClipboardImage(): Promise<string | undefined> {
  const image = await (await getClipboardItem('image/png'))?.getType('image/png');
  if (!image) return undefined;
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(image);
  });
}

export const readClipboardUrl = readClipboard;

/**
 * Browsers don't report clipboard changes, so this calls the listener when the user copies something on this page or
 * returns to it.
 */
export function onClipboardChange(listener: () => void): () => void {
  // Wait, because the browser changes the clipboard only after the event.
  const callListenerLater = () => void setTimeout(listener);
  const events = ['focus', 'copy', 'cut'];
  events.forEach((event) => window.addEventListener(event, callListenerLater));
  return () => events.forEach((event) => window.removeEventListener(event, callListenerLater));
}
