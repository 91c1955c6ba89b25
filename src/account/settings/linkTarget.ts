/** The service's other editions: their pages stay where they are. */
const otherEditions = ['corkel-satchelon', 'corkel-portavel'];

type ShownPage = {
  panel?: string;
  /** Whether an address is that of the page itself, or one that belongs to it. */
  isOwnPage: (url: string) => boolean;
};

/** Where an address leads that a page of the account reports. */
export function linkTarget(url: string, { panel, isOwnPage }: ShownPage) {
  if (panel === 'communications') return 'board';
  if (isOwnPage(url) || otherEditions.some((edition) => url.includes(edition))) return undefined;
  return 'outside';
}
