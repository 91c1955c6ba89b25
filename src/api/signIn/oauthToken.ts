import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { toCamelCaseKeys, toSnakeCaseKeys } from '@/records/keyCase';
import { hasKey } from '../replies/hasKey';

type OauthProps = {
  clientId: string;
  clientSecret: string;
  oauthCode: string;
  redirectUri: string;
  grantType: 'authorization_code';
};

export type OauthToken = {
  accessToken: string;
  tokenType: 'bearer';
  refreshToken: string;
  createdAt?: Date;
};
type OauthError = { error: 'invalid_grant'; errorDescription: string };

export const requestOauthToken = createRestRequestData<OauthProps, OauthToken | OauthError>({
  method: 'post',
  path: '/oauth/token',
  body: toForm,
  authorization: { type: 'forceUnauthorized' },
  processResponse: readToken,
});

export const isSuccessfulRequestOauthTokenReply = (reply: unknown): reply is OauthToken =>
  hasKey(reply, 'accessToken');

function toForm({ oauthCode, ...props }: OauthProps): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(toSnakeCaseKeys({ ...props, code: oauthCode }))) {
    form.append(name, String(value));
  }
  return form;
}

async function readToken(response: RestResponse): Promise<OauthToken | OauthError> {
  const { createdAt, ...reply } = toCamelCaseKeys(await response.json());
  return createdAt ? { ...reply, createdAt: new Date(createdAt) } : reply;
}
