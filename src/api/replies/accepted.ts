import { Refusal, refusalOf } from '@/core/refusal';

/**
 * Returns the reply to a request, or throws if the reply is a refusal. Pass `readRefusal` if the request's refusals
 * have an unusual format: a function that returns the reason, or undefined if the service accepted the request.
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
