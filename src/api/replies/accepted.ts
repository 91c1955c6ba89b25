import { Refusal, refusalOf } from '@/core/refusal';

/**
 * The answer to a request. A refusal is a readable reply, too, but must not pass for success. `refusalIn` reads the
 * refusals that have a form of their own.
 */
export async function accepted<Answer>(
  request: Promise<Answer>,
  refusalIn: (answer: Answer) => string | undefined = refusalOf,
): Promise<Answer> {
  const answer = await request;
  const refusal = refusalIn(answer);
  if (refusal) throw new Refusal(refusal);
  return answer;
}
