import { N__ } from '@/i18n/runtime';

/** The possible names for the last part of a board's URL. */
export type AddressNames = {
  /** The board's custom name, or its public key if it has none. */
  wallName: string;
  wallPublicKey: string;
  /** The last part of the board's current URL. */
  defaultName: string;
};

const hasCustomName = ({ wallName, wallPublicKey }: AddressNames) => wallName !== wallPublicKey;

export const getCurrentName = (names: AddressNames): string =>
  hasCustomName(names) ? names.wallName : names.defaultName;

/** Returns the error message for a typed name, or undefined if the name is valid. */
export function getNameProblem(text: string, { defaultName }: AddressNames): string | undefined {
  if (text === '' || text === defaultName) return undefined;
  if (text.length > 50) return N__('Up to 50 characters.');
  return /^\w+$/.test(text) ? undefined : N__('Letters, numbers and underscore (_) only');
}

export const isNewName = (text: string, names: AddressNames): boolean =>
  text !== names.wallName && (hasCustomName(names) || text !== names.defaultName);

/** Returns the name to save for the typed text. To remove a board's custom name, save its public key as the name. */
export function getNameToSave(text: string, names: AddressNames): string {
  // A custom name can also be the `defaultName`, which the next line would remove, so return it here.
  if (text === names.wallName) return names.wallName;
  return text === '' || text === names.defaultName ? names.wallPublicKey : text;
}

type LinkParts = AddressNames & { wallNamespace: string; wallFullLink: string };

/** Returns the board's link with this name, without "https://", or an empty string if the board has no link. */
export function getShownLink(text: string, board: LinkParts): string {
  if (!URL.canParse(board.wallFullLink)) return '';
  const name = text === '' || text === board.wallPublicKey ? board.defaultName : text;
  return [new URL(board.wallFullLink).hostname, board.wallNamespace, name].join('/');
}
