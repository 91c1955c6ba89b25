import { getApiClient } from '@/core/connection/ApiClientContainer';
import { hostUrl } from '@/core/connection/hostUrl';
import { RequestClass } from '@/core/requests/RequestClass';
import { ApiClient } from '@/core/rest/ApiClient';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { accepted } from './replies/accepted';

type Configuration = { token: { oauthToken: string }; host: string };

let configuration: Configuration | undefined;

/** Sends all later requests to this host, as whoever the token belongs to. */
export async function configure(next: Configuration): Promise<void> {
  configuration = next;
}

export function resetConfiguration(): void {
  configuration = undefined;
}

// Somebody who never chose an organisation has no configuration, and picks emojis all the same.
function currentClient(): ApiClient {
  if (!configuration) return getApiClient();
  const { host, token } = configuration;
  const injectedHeaders = RequestClass.headers(token.oauthToken);
  return new ApiClient(hostUrl(host), { injectedHeaders });
}

/** Fails with the service's reason when it refuses. */
export const request = async <Props, Reply>(
  data: RestRequestData<Props, Reply>,
  props: Props,
): Promise<Reply> => accepted(currentClient().request(data, props));

export const apiFetch = <Reply>(path: string): Promise<Reply> => jsonApiFetch(path);

export const jsonApiFetch = <Reply>(
  path: string,
  { query }: { query?: Record<string, unknown> } = {},
): Promise<Reply> => request({ path: versionedPath(path), searchParams: query }, undefined);
