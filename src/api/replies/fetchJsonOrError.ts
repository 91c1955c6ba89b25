import { exchange, type ExchangeOptions } from '@/core/connection/exchange';

export type ResponseOrError<Response = any> =
  { response: Response; error?: undefined } | { response?: undefined; error: unknown };

/** Returns the body of a reply, whatever its status. Returns failures as `error` instead of throwing them. */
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
