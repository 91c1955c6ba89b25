import { getCurrentServer } from './connectionConfig';

/**
 * Returns a host's URL. It starts with `https://`, unless the selected server was entered with `http://` and the host
 * belongs to it.
 */
export function hostUrl(host: string): string {
  if (/^https?:\/\//i.test(host)) return host.replace(/\/+$/, '');
  const [, unsecured] = /^http:\/\/([^/]+)/i.exec(getCurrentServer().rootHostName) ?? [];
  const isUnsecured = unsecured && `.${host}`.endsWith(`.${unsecured}`);
  return `${isUnsecured ? 'http' : 'https'}://${host}`;
}
