import { pathSegment } from '@/core/rest/pathSegment';
import { whileSamePerson } from '@/core/whileHere';
import { openLinkedCorkel } from './openLinkedCorkel';

/** Opens the board that an invitation names. One that names none shows nothing. */
export async function extractAcceptInviteData(inviteUrl: string): Promise<void> {
  const url = URL.canParse(inviteUrl) ? new URL(inviteUrl) : undefined;
  const name = url?.searchParams.get('friendly');
  const namespace = url?.searchParams.get('namespace');
  if (!url || url.origin === 'null' || !name || !namespace) {
    console.warn('[Links] this invitation names no board');
    return;
  }
  await openLinkedCorkel({
    url: `${url.origin}/${pathSegment(namespace)}/${pathSegment(name)}`,
    wait: whileSamePerson,
  });
}
