import { configuration } from './configuration';

const setting = process.env.EXPO_PUBLIC_GATEWAY;

/** Whether this build sends all requests through a gateway. Production builds have no gateway. */
export const isDevelopmentBuild = Boolean(setting);

// In browsers, the gateway is the server that the page was loaded from.
const gateway = setting === 'origin' ? globalThis.location.origin : setting;

/** Returns the gateway's URL for `address` in a development build, and `address` itself in a production build. */
export function getReachableUrl(address: string): string {
  if (!gateway || !/^(https?|wss?):/i.test(address) || isBelow(gateway, address)) return address;
  const { host, pathname, search, hash, protocol } = new URL(address);
  const base = protocol.startsWith('ws') ? gateway.replace(/^http/, 'ws') : gateway;
  return `${base}/_/${host}${pathname}${search}${hash}`;
}

/** Turns a gateway URL from a response or a page back into the real URL. */
export function getRealUrl(address: string): string {
  // On Android, a message from a web page carries only the page's origin. Behind the gateway, all pages have the same
  // origin, so assume the main host.
  if (address === gateway) return `https://${configuration.rootHost}`;
  if (!gateway || !isBelow(`${gateway}/_`, address)) return address;
  const [, host, rest] = /^([^/?#]+)(.*)$/.exec(address.slice(gateway.length + 3)) ?? [];
  return host ? `https://${host}${rest || '/'}` : address;
}

const isBelow = (base: string, address: string) =>
  address === base || address.startsWith(`${base}/`) || address.startsWith(`${base}?`);
