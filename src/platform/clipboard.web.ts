/** Nothing is read until the person has let this page do so: a browser would ask at every look. */
async function mayRead(): Promise<boolean> {
  const name = 'clipboard-read' as PermissionName;
  const permission = await navigator.permissions.query({ name }).catch(() => undefined); // unknown to some browsers
  return permission?.state === 'granted';
}

export const readClipboard = async (): Promise<string> =>
  (await mayRead()) ? navigator.clipboard.readText() : '';

/** For somebody who has just asked for it: the browser may ask back, and a refusal pastes nothing. */
export const pasteText = (): Promise<string> => navigator.clipboard.readText().catch(() => '');

export const writeClipboard = (text: string): Promise<void> => navigator.clipboard.writeText(text);

async function itemOf(type: string): Promise<ClipboardItem | undefined> {
  const items = (await mayRead()) ? await navigator.clipboard.read() : [];
  return items.find(({ types }) => types.includes(type));
}

export const hasClipboardText = async (): Promise<boolean> => Boolean(await itemOf('text/plain'));
export const hasClipboardImage = async (): Promise<boolean> => Boolean(await itemOf('image/png'));

export async function readClipboardImage(): Promise<string | undefined> {
  const image = await (await itemOf('image/png'))?.getType('image/png');
  if (!image) return undefined;
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(image);
  });
}

export const readClipboardAddress = readClipboard;

/** A browser tells of no change, but somebody who copies does it here or comes back from where it was done. */
export function onClipboardChange(listener: () => void): () => void {
  // The clipboard holds what was copied only after the event.
  const listen = () => void setTimeout(listener);
  const events = ['focus', 'copy', 'cut'];
  events.forEach((event) => window.addEventListener(event, listen));
  return () => events.forEach((event) => window.removeEventListener(event, listen));
}
