import { encodePathSegment } from '@/core/rest/encodePathSegment';
import { whileSameUser } from '@/core/whileSameScreen';
import { openLinkedCorkel } from './openLinkedCorkel';

/** Opens the board named in an invitation link. */
export async function extractAcceptInviteData(inviteUrl: string): Promise<void> {
  const url = URL.canParse(inviteUrl) ? new URL(inviteUrl) : undefined;
  const name = url?.searchParams.get('friendly');
  const namespace = url?.searchParams.get('namespace');
  if (!url || url.origin === 'null' || !name || !namespace) {
    console.warn('[Links] The invitation link contains no board');
    return;
  }
  await openLinkedCorkel({
    url: `${url.origin}/${encodePathSegment(namespace)}/${encodePathSegment(name)}`,
    wait: whileSameUser,
  });
}
