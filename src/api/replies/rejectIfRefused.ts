import { Refusal, getRefusalReason } from '@/core/refusal';

/**
 * Returns the reply to a request, or throws a `Refusal` if the service refused it. If the reply has an unusual format,
 * pass `readRefusal`, which returns the reason for a refusal, and undefined for any other reply.
 */
export async function rejectIfRefused<Reply>(
  request: Promise<Reply>,
  readRefusal: (reply: Reply) => string | undefined = getRefusalReason,
): Promise<Reply> {
  const reply = await request;
  const refusal = readRefusal(reply);
  if (refusal) throw new Refusal(refusal);
  return reply;
}
