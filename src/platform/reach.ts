import { configuration } from './configuration';

const setting = process.env.EXPO_PUBLIC_GATEWAY;

/** A development build talks to every host through one gateway; a product build knows none. */
export const isDevelopmentBuild = Boolean(setting);

// In the browser the gateway is the server that the page came from, whatever its port.
const gateway = setting === 'origin' ? globalThis.location.origin : setting;

/** The address at which this build reaches `address`. */
export function reach(address: string): string {
  if (!gateway || !/^(https?|wss?):/i.test(address) || isBelow(gateway, address)) return address;
  const { host, pathname, search, hash, protocol } = new URL(address);
  const base = protocol.startsWith('ws') ? gateway.replace(/^http/, 'ws') : gateway;
  return `${base}/_/${host}${pathname}${search}${hash}`;
}

/** The real address of one that a reply or a page reports. */
export function real(address: string): string {
  // Android names whoever speaks in a page by the mere origin, which all pages share there.
  if (address === gateway) return `https://${configuration.rootHost}`;
  if (!gateway || !isBelow(`${gateway}/_`, address)) return address;
  const [, host, rest] = /^([^/?#]+)(.*)$/.exec(address.slice(gateway.length + 3)) ?? [];
  return host ? `https://${host}${rest || '/'}` : address;
}

const isBelow = (base: string, address: string) =>
  address === base || address.startsWith(`${base}/`) || address.startsWith(`${base}?`);
