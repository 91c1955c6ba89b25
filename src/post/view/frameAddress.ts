import { isOwnUrl } from '@/core/connection/headersFor';

/** Adds the access token to a frame's URL, but only on the service's own hosts, because a board can be on any host. */
export function withAccessToken(frameUrl: string, token?: string | null): string {
  if (!token || !URL.canParse(frameUrl) || !isOwnUrl(frameUrl)) return frameUrl;
  const url = new URL(frameUrl);
  url.searchParams.set('access_token', token);
  return url.href;
}
