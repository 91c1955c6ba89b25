import { pathSegment } from '@/core/rest/pathSegment';
import { openCorkel } from './openCorkel';

/** Opens the board that an invitation names. One that names none shows nothing. */
export async function extractAcceptInviteData(inviteUrl: string): Promise<void> {
  const url = URL.canParse(inviteUrl) ? new URL(inviteUrl) : undefined;
  const name = url?.searchParams.get('friendly');
  const namespace = url?.searchParams.get('namespace');
  if (!url || url.origin === 'null' || !name || !namespace) {
    console.warn('[Links] this invitation names no board');
    return;
  }
  const address = `${url.origin}/${pathSegment(namespace)}/${pathSegment(name)}`;
  openCorkel({ url: address }).catch(() => console.warn('[Links] the invited board is not there'));
}
