import { getCurrentServer } from '@/core/connection/connectionConfig';
import { configuration } from '@/platform/configuration';

export function webViewUrl({ links }: { links: { app?: string; show: string } }): string {
  const link = links.app ?? links.show;
  if (!URL.canParse(link)) return link;
  const url = new URL(link);
  const { developmentRootHost } = configuration;
  const { rootHostName } = getCurrentServer();
  // Boards on a developer's own server have URLs with the host of the shared development server. Replace the host, so
  // that the app loads them from the right server.
  if (url.hostname === developmentRootHost && rootHostName.includes(`.${developmentRootHost}`)) {
    url.host = rootHostName;
  }
  return url.href;
}
