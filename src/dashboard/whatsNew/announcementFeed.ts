import { z } from 'zod';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { configuration } from '@/platform/configuration';
import type { User } from '@/records/User';

export const BeamerFeed = z.object({
  /** The page that lists the announcements. */
  url: z.url({ protocol: /^https?$/ }),
  /** The number of unread announcements. */
  count: z.number().catch(0),
});
type BeamerFeed = z.infer<typeof BeamerFeed>;

/**
 * Fetches the user's announcements from the external service that hosts them. It identifies users by their Corkel ID.
 */
export async function fetchBeamerFeed(user: User): Promise<BeamerFeed> {
  const headers = {
    'Content-Type': 'application/json',
    'Beamer-Api-Key': configuration.announcementKey,
  };
  return fetchAndRead(getFeedUrl(user), { headers }, async (reply) =>
    BeamerFeed.parse(await reply.json()),
  );
}

export function getFeedUrl({ id, name, lang, email }: User): string {
  const [firstName, lastName] = name?.split(' ') ?? [];
  const address = new URL(`https://${configuration.announcementHost}/v0/unread/count`);
  const details = {
    firstName,
    lastName,
    language: lang,
    userEmail: email,
    userId: `production${id}`,
  };
  for (const [key, value] of Object.entries(details)) {
    if (value) address.searchParams.append(key, value);
  }
  return address.href;
}
