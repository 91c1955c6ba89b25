/** Whether a text looks like an email address. The service makes the final decision. */
export function useCheckIsEmail(text: string): boolean {
  const at = text.indexOf('@');
  const lastDot = text.lastIndexOf('.');
  return at > 0 && lastDot > at + 1 && lastDot < text.length - 1;
}
