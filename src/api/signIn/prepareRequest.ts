import { AuthRequest, makeRedirectUri, ResponseType } from 'expo-auth-session';
import { takeOpenPage } from './openPage';

type Options = { clientId: string; scheme: string; authorizationEndpoint: string };

/** A request that can be prompted for a code, which only this app can use. */
export async function prepareRequest({ clientId, scheme, authorizationEndpoint }: Options) {
  const request = new AuthRequest({
    clientId,
    responseType: ResponseType.Code,
    redirectUri: makeRedirectUri({ native: `${scheme}://` }),
    scopes: [],
    usePKCE: true,
  });
  // The answer of a page that is still open has this state, and counts with this verifier alone.
  Object.assign(request, await takeOpenPage(authorizationEndpoint));
  await request.makeAuthUrlAsync({ authorizationEndpoint });
  return request;
}
