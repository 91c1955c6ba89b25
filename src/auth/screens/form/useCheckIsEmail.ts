/** Whether a text can be an e-mail address; the service has the last word. */
export function useCheckIsEmail(text: string): boolean {
  const at = text.indexOf('@');
  const lastDot = text.lastIndexOf('.');
  return at > 0 && lastDot > at + 1 && lastDot < text.length - 1;
}
