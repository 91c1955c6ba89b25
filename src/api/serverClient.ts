import { getApiClient } from '@/core/connection/ApiClientContainer';
import { hostUrl } from '@/core/connection/hostUrl';
import { RequestClass } from '@/core/requests/RequestClass';
import { ApiClient } from '@/core/rest/ApiClient';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { rejectIfRefused } from './replies/rejectIfRefused';

type Configuration = { token: { oauthToken: string }; host: string };

let configuration: Configuration | undefined;

/** Sets the host and the token for all further requests from this file. */
export async function configure(next: Configuration): Promise<void> {
  configuration = next;
}

export function resetConfiguration(): void {
  configuration = undefined;
}

// While the user is signed out, or before `connectToDaventry` has run, there is no configuration. In these cases, use
// the app's own client.
function currentClient(): ApiClient {
  if (!configuration) return getApiClient();
  const { host, token } = configuration;
  const injectedHeaders = RequestClass.headers(token.oauthToken);
  return new ApiClient(hostUrl(host), { injectedHeaders });
}

/** Sends a request and returns the reply. If the service refuses the request, throws an error with the reason. */
export const request = async <Props, Reply>(
  data: RestRequestData<Props, Reply>,
  props: Props,
): Promise<Reply> => rejectIfRefused(currentClient().request(data, props));

export const apiFetch = <Reply>(path: string): Promise<Reply> => jsonApiFetch(path);

export const jsonApiFetch = <Reply>(
  path: string,
  { query }: { query?: Record<string, unknown> } = {},
): Promise<Reply> => request({ path: versionedPath(path), searchParams: query }, undefined);
