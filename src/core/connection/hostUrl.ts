import { getCurrentServer } from './connectionConfig';

/** The address of a host. When the selected server is written with `http://`, so are its hosts wherever they are named. */
export function hostUrl(host: string): string {
  if (/^https?:\/\//i.test(host)) return host.replace(/\/+$/, '');
  const [, unsecured] = /^http:\/\/([^/]+)/i.exec(getCurrentServer().rootHostName) ?? [];
  const isUnsecured = unsecured && `.${host}`.endsWith(`.${unsecured}`);
  return `${isUnsecured ? 'http' : 'https'}://${host}`;
}
