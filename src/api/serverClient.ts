import { getApiClient } from '@/core/connection/ApiClientContainer';
import { hostUrl } from '@/core/connection/hostUrl';
import { RequestClass } from '@/core/requests/RequestClass';
import { ApiClient } from '@/core/rest/ApiClient';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { accepted } from './replies/accepted';

type Configuration = { token: { oauthToken: string }; host: string };

let configuration: Configuration | undefined;

/** Sets the host and the token for all later requests that this file sends. */
export async function configure(next: Configuration): Promise<void> {
  configuration = next;
}

export function resetConfiguration(): void {
  configuration = undefined;
}

// Without a configuration, use the app's own client. This is the case while the user is signed out, and until
// `connectToDaventry` has run.
function currentClient(): ApiClient {
  if (!configuration) return getApiClient();
  const { host, token } = configuration;
  const injectedHeaders = RequestClass.headers(token.oauthToken);
  return new ApiClient(hostUrl(host), { injectedHeaders });
}

/** Sends a request. If the service refuses it, throws an error with the reason. */
export const request = async <Props, Reply>(
  data: RestRequestData<Props, Reply>,
  props: Props,
): Promise<Reply> => accepted(currentClient().request(data, props));

export const apiFetch = <Reply>(path: string): Promise<Reply> => jsonApiFetch(path);

export const jsonApiFetch = <Reply>(
  path: string,
  { query }: { query?: Record<string, unknown> } = {},
): Promise<Reply> => request({ path: versionedPath(path), searchParams: query }, undefined);
