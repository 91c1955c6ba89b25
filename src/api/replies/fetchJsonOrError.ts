import { fetchAndRead, type FetchOptions } from '@/core/connection/fetchAndRead';

export type ResponseOrError<Response = any> =
  { response: Response; error?: undefined } | { response?: undefined; error: unknown };

/**
 * Sends a request and returns the body of the reply, whatever its status. If there is no valid reply, returns an
 * `error` instead of throwing it.
 */
export async function fetchJsonOrError(
  address: string,
  request: FetchOptions,
): Promise<ResponseOrError> {
  try {
    return { response: await fetchAndRead(address, request, (reply) => reply.json()) };
  } catch (error) {
    return { error };
  }
}
