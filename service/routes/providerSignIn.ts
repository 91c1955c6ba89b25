/*
 * Simulates the sign-in pages of several providers and exchanges their results for access to an
 * account. Apple, Skoletube and SAML pages give the app an access token as soon as an account is
 * chosen. Google and Microsoft take a longer path: the page gives a provider code, an exchange
 * route turns it into an oauth code, and /oauth/token turns that into the access token. Each code
 * is issued for a named purpose and must be redeemed under the same name, which keeps the steps in
 * order.
 */
import { createHmac } from 'node:crypto';
import { throughGateway } from '../gatewayUrls';
import {
  appSecret,
  googleSignature,
  isOwnHost,
  microsoftClientId,
  microsoftClientSecret,
  microsoftSignature,
  rootHost,
} from '../configuration';
import {
  addUser,
  type Data,
  findUser,
  issueCode,
  issueToken,
  createSecret,
  redeemCode,
} from '../data/data';
import type { User, SignInMethod } from '../data/users';
import { cardPage, html, appResultPage } from '../html';
import { avatarOf } from '../records/users';
import { jsonReply } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { isRegisteredApp } from './passwordSignIn';

const refuse = (error: string) => jsonReply(401, { error });

/**
 * An account must belong to the tenant and list the sign-in method. Callers that pass no tenant
 * get the accounts of tenant 1.
 */
const accountsOf = (data: Data, method: SignInMethod, tenantId = 1) =>
  data.users.filter((user) => user.tenantId === tenantId && user.signInMethods.includes(method));

/** Renders an account in the provider's list of accounts. Without `user`, renders one that is unknown to Corkel. */
const accountRow = (user?: User) =>
  user
    ? html`<img src="${throughGateway(avatarOf(user))}" alt="" />
        <span><b>${user.name}</b><br />${user.email}</span>`
    : html`<span><b>Somebody else</b><br />stranger@example.org</span>`;

/** Returns a simplified sign-in page of a provider. The user only chooses an account, and the form sends its ID. */
const accountChooser = ({ host, path, query }: ServiceRequest, provider: string, users: User[]) =>
  cardPage(
    { title: `Sign in with ${provider}` },
    html`<h1>Choose an account</h1>
      <p class="soft">to continue from ${provider} to Corkel</p>
      <form method="post" action="${throughGateway(`https://${host}${path}?${query}`)}">
        ${[...users, undefined].map(
          (user) =>
            html`<button class="row" name="account" value="${user?.id ?? ''}">
              ${accountRow(user)}
            </button>`,
        )}
      </form>`,
  );

/**
 * The row for an unknown account sends an empty value, which becomes 0, and a missing value
 * becomes NaN. Neither finds a user as long as no user has the ID 0.
 */
const findChosenUser = (data: Data, { body }: ServiceRequest) =>
  data.users.find(({ id }) => id === Number(body?.account));

const unknownAccount = (provider: string) =>
  `No Corkel account belongs to this ${provider} account.`;

function appleRoutes(router: Router, data: Data) {
  router.get('/auth/apple', (request) => {
    // A missing tenant_id gives 0 and an unreadable one gives NaN. Both fall back to tenant 1.
    const users = accountsOf(data, 'apple', Number(request.query.get('tenant_id')) || 1);
    return accountChooser(request, 'Apple', users);
  });
  router.post('/auth/apple', (request) => {
    const user = findChosenUser(data, request);
    return appResultPage(
      user ? { access_token: issueToken(data, user) } : { error: unknownAccount('Apple') },
    );
  });
  // On devices with native Apple sign-in, the app receives the ID token from the device and exchanges it here.
  router.post('/auth/apple/exchange/{kind}', ({ body, params }) => {
    if (!isRegisteredApp(body) || !body.id_token) return refuse('This sign-in is not valid.');
    const { email } = body;
    const tenantId = Number(body.tenant_id) || 1;
    // Empty parts are dropped before joining, so a first name alone has no trailing space. If both
    // are missing, the account gets the placeholder name.
    const name = [body.first_name, body.last_name].filter(Boolean).join(' ') || 'New teacher';
    // An existing account is used for any kind of exchange and is not changed. A new one is
    // created only for signup with an email address, so any other kind with an unknown address is
    // refused.
    const user =
      findUser(data, email, tenantId) ??
      (params.kind === 'signup' && email
        ? addUser(data, { name, email, tenantId, signInMethods: ['apple'] })
        : undefined);
    if (!user) return refuse(unknownAccount('Apple'));
    return { access_token: issueToken(data, user) };
  });
}

function googleRoutes(router: Router, data: Data) {
  router.get('/auth/google_oauth2', (request) =>
    accountChooser(request, 'Google', accountsOf(data, 'google')),
  );
  router.post('/auth/google_oauth2', (request) => {
    const user = findChosenUser(data, request);
    // For an unknown account, the app gets a secret that was not issued as a code. The page
    // therefore looks successful, and the refusal comes at the exchange below.
    return appResultPage({
      serverAuthCode: user ? issueCode(data, 'google', user) : createSecret(),
    });
  });
  router.post('/auth/google_oauth2/exchange', ({ body }) => {
    const code = redeemCode(data, 'google', body?.auth_code);
    // A wrong signature and an unknown code get the same reply, so the app can't tell them apart.
    if (body?.signature !== googleSignature || !code) return refuse(unknownAccount('Google'));
    // This is not yet an access token. The app has to send the code to /oauth/token, where
    // exchangeCode redeems it.
    return { code: issueCode(data, 'oauth', code.user) };
  });
}

function microsoftRoutes(router: Router, data: Data) {
  // The authorize route compares redirect_uri with this text exactly, so even an added slash at
  // the end is refused.
  const callback = `https://${rootHost}/auth/ms_graph/callback`;

  // The app intercepts the callback and reads the code from its URL. It can intercept links but not redirects from a
  // server, so each account is a link.
  router.get('/common/oauth2/v2.0/authorize', ({ query }) => {
    if (query.get('client_id') !== microsoftClientId || query.get('redirect_uri') !== callback) {
      return cardPage({ title: 'Sign in', status: 400 }, html`<h1>This app is not registered</h1>`);
    }
    // The code is issued while the page is rendered, so a list of three accounts issues three
    // codes, although the app uses only the one in the link it follows. The state is returned as
    // it came, so that the app can match the reply to its request.
    const row = (user?: User) => {
      const code = user ? issueCode(data, 'microsoft', user) : createSecret();
      const params = new URLSearchParams({ code, state: query.get('state') ?? '' });
      return html`<a class="row" href="${throughGateway(`${callback}?${params}`)}">
        ${accountRow(user)}
      </a>`;
    };
    return cardPage(
      { title: 'Sign in with Microsoft' },
      html`<h1>Pick an account</h1>
        ${[...accountsOf(data, 'microsoft'), undefined].map(row)}`,
    );
  });
  router.post('/common/oauth2/v2.0/token', ({ body }) => {
    const code = redeemCode(data, 'microsoft', body?.code);
    // The client is judged before the code, so a wrong client gets invalid_client even if its code
    // is good.
    if (body?.client_id !== microsoftClientId || body.client_secret !== microsoftClientSecret) {
      return jsonReply(401, { error: 'invalid_client' });
    }
    if (!code) return jsonReply(400, { error: 'invalid_grant' });
    // The access token is itself a code, issued under the name microsoft token. The exchange route
    // below redeems it under that name.
    return {
      access_token: issueCode(data, 'microsoft token', code.user),
      refresh_token: createSecret(),
      token_type: 'Bearer',
    };
  });
  router.post('/auth/ms_graph/exchange', ({ body }) => {
    const token = redeemCode(data, 'microsoft token', body?.ms_token);
    if (body?.signature !== microsoftSignature || !token)
      return refuse(unknownAccount('Microsoft'));
    return { code: issueCode(data, 'oauth', token.user) };
  });
}

function skoletubeRoutes(router: Router, data: Data) {
  router.get('/login', (request) =>
    accountChooser(request, 'Skoletube', accountsOf(data, 'skoletube')),
  );
  router.post('/login', (request) => {
    const user = findChosenUser(data, request);
    return appResultPage(
      user ? { access_token: issueToken(data, user) } : { error: unknownAccount('Skoletube') },
    );
  });
  // A Skoletube link ends with a key. Here, the key is the username.
  router.post('/auth/skoletube/exchange', ({ body }) => {
    const user = accountsOf(data, 'skoletube').find(
      ({ username }) => username === body?.skoletube_key,
    );
    // The expiry is in milliseconds, like Date.now(), and must lie in the future. A missing or
    // unreadable one becomes NaN, which fails the comparison and is refused as well.
    if (!isRegisteredApp(body) || !(Number(body.expiry) > Date.now()) || !user) {
      return refuse(unknownAccount('Skoletube'));
    }
    // Despite the name of the field, the value is an oauth code that still has to go through
    // /oauth/token.
    return { access_token: issueCode(data, 'oauth', user) };
  });
}

/**
 * Simulates an organisation's own sign-in page. If the user chooses an account that is unknown to Corkel, the app
 * receives no token.
 */
function samlRoutes(router: Router, data: Data) {
  router.get('/auth/saml/{label}/{method}', (request) => {
    const organisation = data.organisations.find(({ label }) => label === request.params.label);
    // Every account of the organisation is listed, whatever its sign-in methods are. An unknown
    // label makes the tenant undefined, which leaves only the row for somebody else.
    const users = data.users.filter(({ tenantId }) => tenantId === organisation?.id);
    return accountChooser(request, organisation?.name ?? 'your school', users);
  });
  router.post('/auth/saml/{label}/{method}', (request) => {
    const user = findChosenUser(data, request);
    return appResultPage(user ? { access_token: issueToken(data, user) } : {});
  });
}

/**
 * Last step for all oauth codes. Problems are reported in a fixed order: first the app, then the
 * redirect address, then the code, so an unknown code is mentioned only when the rest is right.
 */
function exchangeCode(data: Data, { body }: ServiceRequest) {
  const refuseCode = (reason: string) =>
    jsonReply(400, { error: 'invalid_grant', error_description: reason });
  const code = redeemCode(data, 'oauth', body?.code);
  if (!isRegisteredApp(body)) return refuseCode('This app is not registered.');
  // The parse check comes first because new URL throws on malformed text. In that case address is
  // false, and the next check refuses it.
  const address = URL.canParse(body.redirect_uri) && new URL(body.redirect_uri);
  // The host must be one of this service's own and the path must match exactly. A query in the
  // address makes no difference.
  if (!address || !isOwnHost(address.host) || address.pathname !== '/auth/oauth2_code') {
    return refuseCode('The redirect address is not valid.');
  }
  if (!code) return refuseCode('We could not sign you in. Please try again.');
  return {
    access_token: issueToken(data, code.user),
    token_type: 'bearer',
    refresh_token: createSecret(),
    created_at: Date.now(),
  };
}

/**
 * Returns the hash that a managed device sends to prove that it belongs to this user. A school's device management
 * stores the hash on the device.
 */
export const deviceHash = (host: string, login: string) =>
  createHmac('sha256', appSecret).update(`${host}:${login}`).digest('hex');

export function providerSignInRoutes(router: Router, data: Data) {
  appleRoutes(router, data);
  googleRoutes(router, data);
  microsoftRoutes(router, data);
  skoletubeRoutes(router, data);
  samlRoutes(router, data);
  router.post('/oauth/token', (request) => exchangeCode(data, request));

  // A support link signs a developer in as another user. It works only once.
  router.post('/auth/mobile_login_as_user', ({ body }) => {
    const code = redeemCode(data, 'support', body?.verification_token);
    if (!code) return refuse('The token may have expired.');
    const { tenantId } = code.user;
    // The reply also names the tenant and user, which come from the code and not from the request.
    // The domain is undefined if no organisation has this tenant ID.
    return {
      access_token: issueToken(data, code.user),
      tenant_domain: data.organisations.find(({ id }) => id === tenantId)?.domainName,
      tenant_id: tenantId,
      user_id: code.userId,
    };
  });
  router.post('/auth/mdm_exchange', ({ body }) => {
    const { corkel_mdm_host: host, corkel_mdm_user: login, corkel_mdm_hash: hash } = body ?? {};
    const user = findUser(data, login);
    // The hash is computed again from the host and login in the request, so a hash made for one
    // login does not fit another. A request without a body has no login or hash and goes through
    // the same check.
    if (!user || hash !== deviceHash(host, login)) {
      return refuse('This device is not managed by Corkel.');
    }
    return { access_token: issueToken(data, user) };
  });
}
