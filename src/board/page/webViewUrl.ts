import { getCurrentServer } from '@/core/connection/connectionConfig';
import { configuration } from '@/platform/configuration';

/** Returns the URL of a board's web page for the app. */
export function webViewUrl({ links }: { links: { app?: string; show: string } }): string {
  const link = links.app ?? links.show;
  if (!URL.canParse(link)) return link;
  const url = new URL(link);
  const { developmentRootHost } = configuration;
  const { rootHostName } = getCurrentServer();
  // A developer's own server is a subdomain of the shared development server, but the URLs of its boards contain the
  // shared host.
  if (url.hostname === developmentRootHost && rootHostName.includes(`.${developmentRootHost}`)) {
    url.host = rootHostName;
  }
  return url.href;
}
