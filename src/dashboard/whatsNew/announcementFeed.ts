import { z } from 'zod';
import { exchange } from '@/core/connection/exchange';
import { configuration } from '@/platform/configuration';
import type { User } from '@/records/User';

/** The announcements of the product, for one person. */
export const BeamerFeed = z.object({
  /** The page that lists them. */
  url: z.url({ protocol: /^https?$/ }),
  /** How many are unread. */
  count: z.number().catch(0),
});
type BeamerFeed = z.infer<typeof BeamerFeed>;

/** Asks the outside service that keeps the announcements. It knows people by their number here. */
export async function fetchBeamerFeed(user: User): Promise<BeamerFeed> {
  const headers = {
    'Content-Type': 'application/json',
    'Beamer-Api-Key': configuration.announcementKey,
  };
  return exchange(feedAddress(user), { headers }, async (reply) =>
    BeamerFeed.parse(await reply.json()),
  );
}

export function feedAddress({ id, name, lang, email }: User): string {
  const [firstName, lastName] = name?.split(' ') ?? [];
  const address = new URL(`https://${configuration.announcementHost}/v0/unread/count`);
  const facts = {
    firstName,
    lastName,
    language: lang,
    userEmail: email,
    userId: `production${id}`,
  };
  for (const [fact, value] of Object.entries(facts)) {
    if (value) address.searchParams.append(fact, value);
  }
  return address.href;
}
