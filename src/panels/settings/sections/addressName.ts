import { N__ } from '@/i18n/runtime';

/** The last part of a board's address, in its three forms. */
export type AddressNames = {
  /** The name that somebody has given the board, or its public key while nobody has. */
  wallName: string;
  wallPublicKey: string;
  /** What its address ends with now. */
  defaultName: string;
};

const hasOwnName = ({ wallName, wallPublicKey }: AddressNames) => wallName !== wallPublicKey;

export const presentName = (names: AddressNames): string =>
  hasOwnName(names) ? names.wallName : names.defaultName;

/** What is wrong with a name that somebody types. */
export function nameProblem(text: string, { defaultName }: AddressNames): string | undefined {
  if (text === '' || text === defaultName) return undefined;
  if (text.length > 50) return N__('Up to 50 characters.');
  return /^\w+$/.test(text) ? undefined : N__('Letters, numbers and underscore (_) only');
}

export const isNewName = (text: string, names: AddressNames): boolean =>
  text !== names.wallName && (hasOwnName(names) || text !== names.defaultName);

/** The name that a text gives the board: without one of its own it goes by its public key. */
export function nameToSave(text: string, names: AddressNames): string {
  // The address ends with the present name, too: to submit that must not take it away.
  if (text === names.wallName) return names.wallName;
  return text === '' || text === names.defaultName ? names.wallPublicKey : text;
}

type LinkParts = AddressNames & { wallNamespace: string; wallFullLink: string };

/** The board's link with this name, as people read it; empty when the board has none. */
export function shownLink(text: string, board: LinkParts): string {
  if (!URL.canParse(board.wallFullLink)) return '';
  const name = text === '' || text === board.wallPublicKey ? board.defaultName : text;
  return [new URL(board.wallFullLink).hostname, board.wallNamespace, name].join('/');
}
