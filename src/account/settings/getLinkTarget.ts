/** Found in the host names of the service's other editions. The account settings ignore links to these hosts. */
const otherEditions = ['corkel-satchelon', 'corkel-portavel'];

type ShownPage = {
  panel?: string;
  /** Returns whether the URL is an account settings page. */
  isOwnPage: (url: string) => boolean;
};

/**
 * Returns how to open a link from an account settings page: as a board or as an ordinary web page. Returns undefined if
 * the app should ignore the link.
 */
export function getLinkTarget(url: string, { panel, isOwnPage }: ShownPage) {
  if (panel === 'communications') return 'board';
  if (isOwnPage(url) || otherEditions.some((edition) => url.includes(edition))) return undefined;
  return 'outside';
}
