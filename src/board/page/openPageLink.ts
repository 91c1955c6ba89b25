import { safeDecodeUrl } from '@/core/safeDecodeUrl';
import { openProfileScreen } from '@/links/openProfileScreen';
import { configuration } from '@/platform/configuration';
import { openOutside } from '@/ui/openOutside';

/** Sent by the board's web page when the user presses a link. */
export type PageLink = {
  url?: string;
  content_category?: string;
  content_subcategory?: string;
  username?: string;
};

type LinkCallbacks = {
  showPhoto: (link: PageLink) => void;
  openBoard: (url: string) => void;
  showSlideshow: (url: string) => void;
  /** Opens a page or document outside the app. Ignores links to the board itself. */
  openInternalWebview: (url: string) => void;
};

export function openPageLink(link: PageLink, callbacks: LinkCallbacks): void {
  const { url = '', content_category: category, content_subcategory: subcategory } = link;
  if (!('content_category' in link)) return void openOutside(getRedirectTarget(url));
  if (category === 'photo') callbacks.showPhoto(link);
  else if (category === 'document') callbacks.openInternalWebview(url);
  else if (category !== 'page') void openOutside(url);
  else if (subcategory === 'corkel') callbacks.openBoard(url);
  else if (subcategory === 'slideshow') callbacks.showSlideshow(url);
  else if (subcategory === 'profile') openProfileScreen(link.username ?? '');
  else callbacks.openInternalWebview(url);
}

/**
 * Returns the URL to open for a link. Links to other sites go through the service's redirect page, which the app skips.
 */
function getRedirectTarget(address: string): string {
  if (!URL.canParse(address)) return address;
  const { host, pathname, searchParams } = new URL(address);
  const target = searchParams.get('url');
  const isRedirect = host === configuration.rootHost && pathname === '/redirect';
  // The service encodes the URL twice, so decode it a second time.
  return isRedirect && target ? safeDecodeUrl(target) : address;
}
