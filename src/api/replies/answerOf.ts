import { exchange, type ExchangeOptions } from '@/core/connection/exchange';

export type Answer<Response = any> =
  { response: Response; error?: undefined } | { response?: undefined; error: unknown };

/** The body of a reply, whatever its status; a failure is handed back, not thrown. */
export async function answerOf(address: string, request: ExchangeOptions): Promise<Answer> {
  try {
    return { response: await exchange(address, request, (reply) => reply.json()) };
  } catch (error) {
    return { error };
  }
}
