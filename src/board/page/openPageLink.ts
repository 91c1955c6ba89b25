import { unescaped } from '@/core/unescaped';
import { openProfileScreen } from '@/links/openProfileScreen';
import { configuration } from '@/platform/configuration';
import { openOutside } from '@/ui/openOutside';

/** What a board's page says of a link that somebody followed. */
export type PageLink = {
  url?: string;
  content_category?: string;
  content_subcategory?: string;
  username?: string;
};

type LinkHost = {
  showPhoto: (link: PageLink) => void;
  openBoard: (url: string) => void;
  showSlideshow: (url: string) => void;
  /** Opens a page or a document, unless the board's own page names itself. */
  openInternalWebview: (url: string) => void;
};

export function openPageLink(link: PageLink, host: LinkHost): void {
  const { url = '', content_category: category, content_subcategory: subcategory } = link;
  if (!('content_category' in link)) return void openOutside(redirectTarget(url));
  if (category === 'photo') host.showPhoto(link);
  else if (category === 'document') host.openInternalWebview(url);
  else if (category !== 'page') void openOutside(url);
  else if (subcategory === 'corkel') host.openBoard(url);
  else if (subcategory === 'slideshow') host.showSlideshow(url);
  else if (subcategory === 'profile') openProfileScreen(link.username ?? '');
  else host.openInternalWebview(url);
}

/** The service leads to foreign pages through one of its own; the app goes there at once. */
function redirectTarget(address: string): string {
  if (!URL.canParse(address)) return address;
  const { host, pathname, searchParams } = new URL(address);
  const target = searchParams.get('url');
  const isRedirect = host === configuration.rootHost && pathname === '/redirect';
  // The service escapes the address once more than needed.
  return isRedirect && target ? unescaped(target) : address;
}
