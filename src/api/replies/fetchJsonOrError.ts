import { exchange, type ExchangeOptions } from '@/core/connection/exchange';

export type ResponseOrError<Response = any> =
  { response: Response; error?: undefined } | { response?: undefined; error: unknown };

/**
 * Sends a request and returns the body of the reply, whatever its status. If there is no valid reply, returns an
 * `error` instead of throwing it.
 */
export async function fetchJsonOrError(
  address: string,
  request: ExchangeOptions,
): Promise<ResponseOrError> {
  try {
    return { response: await exchange(address, request, (reply) => reply.json()) };
  } catch (error) {
    return { error };
  }
}
