import { getCurrentServer } from '../connection/connectionConfig';
import { isOwnHost } from '../connection/ownHosts';

export type HeaderRecord = Record<string, string>;
type SendOptions = { method?: string; headers?: HeaderRecord; body?: BodyInit };

/**
 * Every request of the older layer leaves here. An address can come from a link, a web page or a
 * reply, so the token and the selected server's headers go to the service's own hosts only.
 */
export async function send(
  address: string,
  { headers = {}, ...options }: SendOptions = {},
): Promise<Response> {
  return fetch(address, {
    ...options,
    headers: isOwnAddress(address) ? headers : withoutCredentials(headers),
  });
}

export const isOwnAddress = (address: string) => isOwnHost(new URL(address).host);

export function withoutCredentials(headers: HeaderRecord): HeaderRecord {
  const injected = Object.keys(getCurrentServer().apiClientInjectedHeaders ?? {});
  const secret = ['authorization', ...injected.map((name) => name.toLowerCase())];
  return Object.fromEntries(
    Object.entries(headers).filter(([name]) => !secret.includes(name.toLowerCase())),
  );
}

/** What a log or a message may tell of an address: its query can hold a token. */
export const withoutQuery = (address: string) => address.replace(/[?#][^]*$/, '');
