import { AuthRequest, makeRedirectUri, ResponseType } from 'expo-auth-session';
import { restoreSignInRequest } from './signInRequest';

type Options = { clientId: string; scheme: string; authorizationEndpoint: string };

/**
 * Prepares the request that opens a sign-in page. It uses PKCE so that only this app can exchange the returned code for
 * a token.
 */
export async function prepareSignInRequest({ clientId, scheme, authorizationEndpoint }: Options) {
  const request = new AuthRequest({
    clientId,
    responseType: ResponseType.Code,
    redirectUri: makeRedirectUri({ native: `${scheme}://` }),
    scopes: [],
    usePKCE: true,
  });
  // Android may have killed the app while a sign-in page was open. Reuse that page's state and code verifier, because
  // its reply is valid only with them.
  Object.assign(request, await restoreSignInRequest(authorizationEndpoint));
  await request.makeAuthUrlAsync({ authorizationEndpoint });
  return request;
}
