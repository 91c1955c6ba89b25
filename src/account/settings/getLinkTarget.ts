/** The hosts of the service's other editions contain these names. The settings ignore links to them. */
const otherEditions = ['corkel-satchelon', 'corkel-portavel'];

type ShownPage = {
  panel?: string;
  /** Returns whether the URL is a page of the account settings. */
  isOwnPage: (url: string) => boolean;
};

/** Returns where to open a link on an account page, or undefined if the app should ignore it. */
export function getLinkTarget(url: string, { panel, isOwnPage }: ShownPage) {
  if (panel === 'communications') return 'board';
  if (isOwnPage(url) || otherEditions.some((edition) => url.includes(edition))) return undefined;
  return 'outside';
}
