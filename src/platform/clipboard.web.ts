/** Empty until the person has let this page read: a browser would ask at every look. */
export async function readClipboard(): Promise<string> {
  const name = 'clipboard-read' as PermissionName;
  const permission = await navigator.permissions.query({ name }).catch(() => undefined); // unknown to some browsers
  return permission?.state === 'granted' ? navigator.clipboard.readText() : '';
}

export const writeClipboard = (text: string): Promise<void> => navigator.clipboard.writeText(text);
