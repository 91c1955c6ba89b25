import { isOwnAddress } from '@/core/connection/headersFor';
import { isWebAddress } from '@/platform/linkSchemes';
import type { PageSource } from '@/platform/webViewTypes';

export type PageProps = {
  /** The page's address; `url` wins over `uri`, and both over the one in `source`. */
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
  /** The signed-in user's access token. */
  token?: string | null;
  injectedHeaders?: Record<string, string>;
};

export const pageAddress = ({ url, uri }: PageProps) => url ?? uri;

/** Also true for what is no address at all. */
export const isForeignPage = (address: string) => !URL.canParse(address) || !isOwnAddress(address);

/** What the web view loads. Token and injected headers go to the service's own hosts alone. */
export function pageSource(props: PageProps): PageSource | undefined {
  const { source = {}, html, token, injectedHeaders } = props;
  const { method, headers, body } = source;
  if (html !== undefined) return { html, baseUrl: source.baseUrl };
  const uri = pageAddress(props);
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
