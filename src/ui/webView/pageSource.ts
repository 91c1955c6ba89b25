import { isServiceUrl } from '@/core/connection/getAllowedHeaders';
import { isWebAddress } from '@/platform/linkSchemes';
import type { PageSource } from '@/platform/webViewTypes';

export type PageProps = {
  /** The page's URL. `url` overrides `uri`. The `uri` in `source` is ignored. */
  url?: string;
  uri?: string;
  source?: {
    uri?: string;
    method?: 'GET' | 'POST';
    headers?: Record<string, string>;
    body?: string;
    baseUrl?: string;
  };
  html?: string;
  token?: string | null;
  injectedHeaders?: Record<string, string>;
};

export const getPageUrl = ({ url, uri }: PageProps) => url ?? uri;

export const isForeignPage = (address: string) => !URL.canParse(address) || !isServiceUrl(address);

/** Returns the page for the web view to load. Only the service's own hosts get the token and the injected headers. */
export function getPageSource(props: PageProps): PageSource | undefined {
  const { source = {}, html, token, injectedHeaders } = props;
  const { method, headers, body } = source;
  if (html !== undefined) return { html, baseUrl: source.baseUrl };
  const uri = getPageUrl(props);
  if (!uri || !isWebAddress(uri)) return undefined;

  if (method === 'POST' && headers) {
    console.warn('[WebView] `source.headers` is not supported when using POST.');
  } else if (method === 'GET' && body) {
    console.warn('[WebView] `source.body` is not supported when using GET.');
  }
  const ownHeaders = !isForeignPage(uri) && {
    ...(token && { Authorization: `Bearer ${token}` }),
    ...injectedHeaders,
  };
  return { ...source, uri, headers: { ...headers, ...ownHeaders } };
}
