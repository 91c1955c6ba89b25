import { useRef } from 'react';
import { isOwnHost } from '@/core/connection/ownHosts';
import type { PageEvent, PageState } from '@/platform/webViewTypes';

const getHost = (address: string) => (URL.canParse(address) ? new URL(address).host : '');

/**
 * Returns a check for messages from a provider's web view. It trusts the host of the opened page, the host that this
 * page redirected to, and the service's own hosts. Any other page or frame could sign the user in to an attacker's
 * account.
 */
export function useTrustedHosts(url: string) {
  const hosts = useRef([getHost(url)]);
  return {
    onLoad({ nativeEvent: page }: PageEvent) {
      if (hosts.current.length === 1) hosts.current.push(getHost(page.url));
    },
    isTrusted({ url: senderUrl }: Pick<PageState, 'url'>) {
      const host = getHost(senderUrl);
      return host !== '' && (hosts.current.includes(host) || isOwnHost(host));
    },
  };
}
