import { configuration } from '@/platform/configuration';
import { Servers } from '../Servers';
import { getCurrentServer, getCurrentTenant } from './connectionConfig';

/** However somebody has typed it: hosts are compared without scheme, port and capitals. */
export const nameOf = (host: string) =>
  host
    .toLowerCase()
    .replace(/^[a-z]+:\/\//, '')
    .replace(/[/?#].*$/, '')
    .replace(/:\d+$/, '');

/** Beside the servers: what every server and organisation shares. */
const serviceHosts = [
  configuration.apiHost,
  configuration.staticHost,
  configuration.mediaHost,
  configuration.imageHost,
  configuration.imageProxyHost,
];

/** Whether a host belongs to the service. Only such hosts get the token and the app's headers. */
export function isOwnHost(host: string): boolean {
  const name = nameOf(host);
  const servers = [...Object.values(Servers), getCurrentServer()];
  const roots = servers.map((server) => nameOf(server.rootHostName));
  const known = [
    ...roots,
    ...roots.map((root) => `api.${root}`),
    ...serviceHosts,
    nameOf(getCurrentTenant()?.domainName ?? ''),
  ];
  return (
    name !== '' &&
    (known.includes(name) ||
      servers.some((server) => {
        const suffix = server.tenantedDomainSuffix.toLowerCase();
        return suffix !== '' && name.endsWith(suffix);
      }))
  );
}
