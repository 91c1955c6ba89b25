import { getApiClient } from '@/core/connection/ApiClientContainer';
import { hostUrl } from '@/core/connection/hostUrl';
import { RequestClass } from '@/core/requests/RequestClass';
import { ApiClient } from '@/core/rest/ApiClient';
import { versionedPath } from '@/core/rest/VersionedPath';
import { accepted } from './replies/accepted';

type Configuration = { token: { oauthToken: string }; host: string };

let configuration: Configuration | undefined;

/** Sends all later requests to this host, as whoever the token belongs to. */
export async function configure(next: Configuration): Promise<void> {
  configuration = next;
}

// Somebody who never chose an organisation has no configuration, and picks emojis all the same.
function currentClient(): ApiClient {
  if (!configuration) return getApiClient();
  const { host, token } = configuration;
  const injectedHeaders = RequestClass.headers(token.oauthToken);
  return new ApiClient(hostUrl(host), { injectedHeaders });
}

/** What lies at a path of the service's interface. Fails with the service's reason when it refuses. */
export const apiFetch = <Reply>(path: string): Promise<Reply> =>
  accepted(currentClient().request({ path: versionedPath(path) }, undefined));
