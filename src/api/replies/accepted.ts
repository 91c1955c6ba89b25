import { Refusal, refusalOf } from '@/core/refusal';

/**
 * Returns the reply to a request, or throws if the service refused. `readRefusal` returns the reason if a reply is a
 * refusal. It defaults to a function for the service's usual format.
 */
export async function accepted<Reply>(
  request: Promise<Reply>,
  readRefusal: (reply: Reply) => string | undefined = refusalOf,
): Promise<Reply> {
  const reply = await request;
  const refusal = readRefusal(reply);
  if (refusal) throw new Refusal(refusal);
  return reply;
}
