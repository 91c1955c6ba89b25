import { configuration } from '@/platform/configuration';
import { Servers } from '../Servers';
import { getCurrentServer, getCurrentTenant } from './connectionConfig';

/** Removes everything but the host name so that hosts can be compared. */
export const normalizeHost = (host: string) =>
  host
    .toLowerCase()
    .replace(/^[a-z]+:\/\//, '')
    .replace(/[/?#].*$/, '')
    .replace(/:\d+$/, '');

/** Hosts that all servers and organisations share. */
const serviceHosts = [
  configuration.apiHost,
  configuration.staticHost,
  configuration.mediaHost,
  configuration.imageHost,
  configuration.imageProxyHost,
];

/** Returns whether a host belongs to the service. Only these hosts may receive the token and the server's headers. */
export function isServiceHost(host: string): boolean {
  const name = normalizeHost(host);
  const servers = [...Object.values(Servers), getCurrentServer()];
  const roots = servers.map((server) => normalizeHost(server.rootHostName));
  const known = [
    ...roots,
    ...roots.map((root) => `api.${root}`),
    ...serviceHosts,
    normalizeHost(getCurrentTenant()?.domainName ?? ''),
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
