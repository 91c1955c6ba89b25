/** Only a rough check, because the service validates the address itself. */
export function useCheckIsEmail(text: string): boolean {
  const at = text.indexOf('@');
  const lastDot = text.lastIndexOf('.');
  return at > 0 && lastDot > at + 1 && lastDot < text.length - 1;
}
