import { userPage } from './hostAndHeaders';

/** Returns true for any text that contains an email address, even among other words. */
export const isEmailAddressValid = (text: unknown): boolean =>
  typeof text === 'string' && /\S@\S+\.\S/.test(text);

const nonBoardPaths = ['/walls/address', 'about:blank', '/settings/', '/address:'];

/** Returns false for pages that can't be boards, such as the user's own page or the settings. Accepts any other URL. */
export function validCorkelURL(text?: string | null): boolean {
  if (!text || text === userPage()) return false;
  return !nonBoardPaths.some((part) => text.includes(part));
}

/** Returns whether a string is a web address. The scheme can be missing, as in "example.com". */
export function validateURL(text?: string | null): boolean {
  if (!text) return false;
  const address = text.includes('http') ? text : `http://${text}`;
  return /^(https?:\/\/(www\.|(?!www))[^\s.]+\.\S{2,}|www\.\S+\.\S{2,})$/i.test(address);
}
