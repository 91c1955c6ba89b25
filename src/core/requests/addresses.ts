import { userPage } from './identity';

/** Also accepts a text with other words around the email address. */
export const isEmailAddressValid = (text: unknown): boolean =>
  typeof text === 'string' && /\S@\S+\.\S/.test(text);

const nonBoardPaths = ['/walls/address', 'about:blank', '/settings/', '/address:'];

/** Returns whether a URL can be opened as a board. */
export function validCorkelURL(text?: string | null): boolean {
  if (!text || text === userPage()) return false;
  return !nonBoardPaths.some((part) => text.includes(part));
}

/** Returns whether the user's text is a web address. The scheme can be missing, as in "example.com". */
export function validateURL(text?: string | null): boolean {
  if (!text) return false;
  const address = text.includes('http') ? text : `http://${text}`;
  return /^(https?:\/\/(www\.|(?!www))[^\s.]+\.\S{2,}|www\.\S+\.\S{2,})$/i.test(address);
}
