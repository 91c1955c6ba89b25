import { userPage } from './identity';

/** Returns whether the text contains an email address. Other words around it are allowed. */
export const isEmailAddressValid = (text: unknown): boolean =>
  typeof text === 'string' && /\S@\S+\.\S/.test(text);

const nonBoardPaths = ['/walls/address', 'about:blank', '/settings/', '/address:'];

/** Returns whether a URL can be opened as a board. */
export function validCorkelURL(text?: string | null): boolean {
  if (!text || text === userPage()) return false;
  return !nonBoardPaths.some((part) => text.includes(part));
}

/** Returns whether a text typed by the user is a web address. */
export function validateURL(text?: string | null): boolean {
  if (!text) return false;
  const address = text.includes('http') ? text : `http://${text}`;
  return /^(https?:\/\/(www\.|(?!www))[^\s.]+\.\S{2,}|www\.\S+\.\S{2,})$/i.test(address);
}
