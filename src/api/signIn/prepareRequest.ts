import { AuthRequest, makeRedirectUri, ResponseType } from 'expo-auth-session';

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
  await request.makeAuthUrlAsync({ authorizationEndpoint });
  return request;
}
