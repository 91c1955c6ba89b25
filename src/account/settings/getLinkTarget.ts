/** Parts of the host names of the service's other editions. The account settings ignore links to these hosts. */
const otherEditions = ['corkel-satchelon', 'corkel-portavel'];

type ShownPage = {
  panel?: string;
  /** Returns whether the URL is an account settings page. */
  isOwnPage: (url: string) => boolean;
};

/** Returns where to open a link on an account page, or undefined if the app should ignore it. */
export function getLinkTarget(url: string, { panel, isOwnPage }: ShownPage) {
  if (panel === 'communications') return 'board';
  if (isOwnPage(url) || otherEditions.some((edition) => url.includes(edition))) return undefined;
  return 'outside';
}
