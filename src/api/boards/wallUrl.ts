import { isOwnHost } from '@/core/connection/ownHosts';

/** Where the service has pages of its own: no board lies below these. */
const servicePaths = ['_', 'api', 'auth', 'dashboard', 'embed', 'oauth', 'settings', 'walls'];

/** Namespace and name of the board on whose page an address leads, such as "https://corkel.test/ada/volcanoes". */
function boardIn(text: string): string[] | undefined {
  if (!URL.canParse(text)) return undefined;
  const { protocol, host, pathname } = new URL(text);
  const [namespace, name] = pathname.split('/').filter(Boolean);
  const isBoard =
    /^https?:$/.test(protocol) &&
    isOwnHost(host) &&
    namespace !== undefined &&
    name !== undefined &&
    !servicePaths.includes(namespace);
  return isBoard ? [namespace, name] : undefined;
}

/** Whether a text is the address of a board, or of a post on one, on any host of the service. */
export const isCorkelWallUrl = (text: string): boolean => boardIn(text) !== undefined;

/** The path at which the service tells the board of such an address. */
export const extractFetchWallDataUriFromWallUrl = (url: string): string =>
  `/walls/address:${boardIn(url)?.join('/')}`;
