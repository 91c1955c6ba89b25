import { useRef } from 'react';
import { isOwnHost } from '@/core/connection/ownHosts';
import type { PageEvent, PageState } from '@/platform/webViewTypes';

const hostOf = (address: string) => (URL.canParse(address) ? new URL(address).host : '');

/**
 * Tells whose word counts on a provider's page: that of the page that was opened, of the one to which it led by itself,
 * and of the service. Any other page or frame could sign the person in to an account of its own.
 */
export function useTrustedHosts(url: string) {
  const hosts = useRef([hostOf(url)]);
  return {
    onLoad({ nativeEvent: page }: PageEvent) {
      if (hosts.current.length === 1) hosts.current.push(hostOf(page.url));
    },
    isTrusted({ url: speaker }: Pick<PageState, 'url'>) {
      const host = hostOf(speaker);
      return host !== '' && (hosts.current.includes(host) || isOwnHost(host));
    },
  };
}
