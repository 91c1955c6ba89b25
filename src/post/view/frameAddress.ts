import { isOwnAddress } from '@/core/connection/headersFor';

/** A frame's address that tells who asks: to the service's own hosts alone, for a board may live anywhere. */
export function withAccessToken(frameUrl: string, token?: string | null): string {
  if (!token || !URL.canParse(frameUrl) || !isOwnAddress(frameUrl)) return frameUrl;
  const url = new URL(frameUrl);
  url.searchParams.set('access_token', token);
  return url.href;
}
