import { refusalOf } from '@/core/refusal';

/** The answer to a request. A refusal is a readable reply, too, but must not pass for success. */
export async function accepted<Answer>(request: Promise<Answer>): Promise<Answer> {
  const answer = await request;
  const refusal = refusalOf(answer);
  if (refusal) throw new Error(refusal);
  return answer;
}
