import { getCurrentServer } from '@/core/connection/connectionConfig';
import { configuration } from '@/platform/configuration';

/** The address of a board's web page in the app. */
export function webViewUrl({ links }: { links: { app?: string; show: string } }): string {
  const link = links.app ?? links.show;
  if (!URL.canParse(link)) return link;
  const url = new URL(link);
  const { developmentRootHost } = configuration;
  const { rootHostName } = getCurrentServer();
  // A developer's own server lies below the common one, which its boards name.
  if (url.hostname === developmentRootHost && rootHostName.includes(`.${developmentRootHost}`)) {
    url.host = rootHostName;
  }
  return url.href;
}
