import { userPage } from './identity';

/** Whether the text holds an e-mail address; words around it do no harm. */
export const isEmailAddressValid = (text: unknown): boolean =>
  typeof text === 'string' && /\S@\S+\.\S/.test(text);

const noBoards = ['/walls/address', 'about:blank', '/settings/', '/address:'];

/** Whether a page may be opened as a board. */
export function validCorkelURL(text?: string | null): boolean {
  if (!text || text === userPage()) return false;
  return !noBoards.some((part) => text.includes(part));
}

/** Whether a typed text is the address of a web page. */
export function validateURL(text?: string | null): boolean {
  if (!text) return false;
  const address = text.includes('http') ? text : `http://${text}`;
  return /^(https?:\/\/(www\.|(?!www))[^\s.]+\.\S{2,}|www\.\S+\.\S{2,})$/i.test(address);
}
