import { useRef } from 'react';
import { isServiceHost } from '@/core/connection/isServiceHost';
import type { PageEvent, PageState } from '@/platform/webViewTypes';

const getHost = (address: string) => (URL.canParse(address) ? new URL(address).host : '');

/**
 * Returns `isTrusted`, which checks whether a message from a provider's web view can be trusted. It accepts messages
 * from the host of the opened page, from the host to which this page redirected, and from the service's own hosts.
 * Messages from other pages or frames could sign the user in to an attacker's account.
 */
export function useTrustedHosts(url: string) {
  const hosts = useRef([getHost(url)]);
  return {
    onLoad({ nativeEvent: page }: PageEvent) {
      if (hosts.current.length === 1) hosts.current.push(getHost(page.url));
    },
    isTrusted({ url: senderUrl }: Pick<PageState, 'url'>) {
      const host = getHost(senderUrl);
      return host !== '' && (hosts.current.includes(host) || isServiceHost(host));
    },
  };
}
