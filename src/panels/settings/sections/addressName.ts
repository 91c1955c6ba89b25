import { N__ } from '@/i18n/runtime';

/** The possible names for the last part of a board's URL. */
export type AddressNames = {
  /** The board's custom name, or its public key if it has none. */
  wallName: string;
  wallPublicKey: string;
  /** The last part of the board's current URL. The service generates it if the board has no custom name. */
  defaultName: string;
};

const hasCustomName = ({ wallName, wallPublicKey }: AddressNames) => wallName !== wallPublicKey;

export const getCurrentAddressName = (names: AddressNames): string =>
  hasCustomName(names) ? names.wallName : names.defaultName;

export function getAddressNameProblem(
  text: string,
  { defaultName }: AddressNames,
): string | undefined {
  if (text === '' || text === defaultName) return undefined;
  if (text.length > 50) return N__('Up to 50 characters.');
  return /^\w+$/.test(text) ? undefined : N__('Letters, numbers and underscore (_) only');
}

export const isNewAddressName = (text: string, names: AddressNames): boolean =>
  text !== names.wallName && (hasCustomName(names) || text !== names.defaultName);

/** Returns the name to save for the typed text. Saving the public key as the name removes the board's custom name. */
export function getAddressNameToSave(text: string, names: AddressNames): string {
  // An unchanged custom name may equal `defaultName`. Return it here, because the next line would remove it.
  if (text === names.wallName) return names.wallName;
  return text === '' || text === names.defaultName ? names.wallPublicKey : text;
}

type LinkParts = AddressNames & { wallNamespace: string; wallFullLink: string };

/** Returns the board's link as it would be with the typed name, without "https://". Empty if the board has no link. */
export function getShownLink(text: string, board: LinkParts): string {
  if (!URL.canParse(board.wallFullLink)) return '';
  const name = text === '' || text === board.wallPublicKey ? board.defaultName : text;
  return [new URL(board.wallFullLink).hostname, board.wallNamespace, name].join('/');
}
