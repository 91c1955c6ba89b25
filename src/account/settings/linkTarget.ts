/** Hosts of the service's other editions. The app ignores navigation to them. */
const otherEditions = ['corkel-satchelon', 'corkel-portavel'];

type ShownPage = {
  panel?: string;
  /** Whether a URL is this page or another page of the settings. */
  isOwnPage: (url: string) => boolean;
};

/** Returns where to open a URL to which an account page has navigated, or undefined if the app should ignore it. */
export function linkTarget(url: string, { panel, isOwnPage }: ShownPage) {
  if (panel === 'communications') return 'board';
  if (isOwnPage(url) || otherEditions.some((edition) => url.includes(edition))) return undefined;
  return 'outside';
}
