import { isServiceUrl } from '@/core/connection/getAllowedHeaders';

/** Adds the access token to a frame's URL, unless the frame is on a foreign host, which must not receive the token. */
export function withAccessToken(frameUrl: string, token?: string | null): string {
  if (!token || !URL.canParse(frameUrl) || !isServiceUrl(frameUrl)) return frameUrl;
  const url = new URL(frameUrl);
  url.searchParams.set('access_token', token);
  return url.href;
}
