import { Refusal, refusalOf } from '@/core/refusal';

/**
 * Returns the reply to a request, or throws a `Refusal` if the service refused it. If the reply has an unusual format,
 * pass `readRefusal` to extract the reason. It returns undefined if the service accepted the request.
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
