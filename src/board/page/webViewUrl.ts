import { getCurrentServer } from '@/core/connection/connectionConfig';
import { configuration } from '@/platform/configuration';

export function webViewUrl({ links }: { links: { app?: string; show: string } }): string {
  const link = links.app ?? links.show;
  if (!URL.canParse(link)) return link;
  const url = new URL(link);
  const { developmentRootHost } = configuration;
  const { rootHostName } = getCurrentServer();
  // On a developer's own server, the URLs of boards contain the host of the shared development server, so replace it.
  if (url.hostname === developmentRootHost && rootHostName.includes(`.${developmentRootHost}`)) {
    url.host = rootHostName;
  }
  return url.href;
}
