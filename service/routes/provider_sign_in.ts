import { createHmac } from 'node:crypto';
import { throughGateway } from '../addresses';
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
  addPerson,
  type Data,
  findPerson,
  issueCode,
  issueToken,
  secret,
  takeCode,
} from '../data/data';
import type { Person, SignInRoad } from '../data/people';
import { card, html, tellApp } from '../html';
import { avatarOf } from '../records/people';
import { json } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { isRegisteredApp } from './password_sign_in';

const refuse = (error: string) => json(401, { error });

const accountsOf = (data: Data, road: SignInRoad, tenantId = 1) =>
  data.people.filter((person) => person.tenantId === tenantId && person.roads.includes(road));

/** What stands for a person in a list of accounts, or for one that Corkel does not know. */
const accountRow = (person?: Person) =>
  person
    ? html`<img src="${throughGateway(avatarOf(person))}" alt="" />
        <span><b>${person.name}</b><br />${person.email}</span>`
    : html`<span><b>Somebody else</b><br />stranger@example.org</span>`;

/** The provider's page in one step: choose an account, and the form sends its number. */
const accountChooser = (
  { host, path, query }: ServiceRequest,
  provider: string,
  people: Person[],
) =>
  card(
    { title: `Sign in with ${provider}` },
    html`<h1>Choose an account</h1>
      <p class="soft">to continue from ${provider} to Corkel</p>
      <form method="post" action="${throughGateway(`https://${host}${path}?${query}`)}">
        ${[...people, undefined].map(
          (person) =>
            html`<button class="row" name="account" value="${person?.id ?? ''}">
              ${accountRow(person)}
            </button>`,
        )}
      </form>`,
  );

const chosen = (data: Data, { body }: ServiceRequest) =>
  data.people.find(({ id }) => id === Number(body?.account));

const unknownAccount = (provider: string) =>
  `No Corkel account belongs to this ${provider} account.`;

function appleRoutes(router: Router, data: Data) {
  router.get('/auth/apple', (request) => {
    const people = accountsOf(data, 'apple', Number(request.query.get('tenant_id')) || 1);
    return accountChooser(request, 'Apple', people);
  });
  router.post('/auth/apple', (request) => {
    const person = chosen(data, request);
    return tellApp(
      person ? { access_token: issueToken(data, person) } : { error: unknownAccount('Apple') },
    );
  });
  // The device's own sign-in, where there is one, hands its answer to the app directly.
  router.post('/auth/apple/exchange/{kind}', ({ body, params }) => {
    if (!isRegisteredApp(body) || !body.id_token) return refuse('This sign-in is not valid.');
    const { email } = body;
    const tenantId = Number(body.tenant_id) || 1;
    const name = [body.first_name, body.last_name].filter(Boolean).join(' ') || 'New teacher';
    const person =
      findPerson(data, email, tenantId) ??
      (params.kind === 'signup' && email
        ? addPerson(data, { name, email, tenantId, roads: ['apple'] })
        : undefined);
    if (!person) return refuse(unknownAccount('Apple'));
    return { access_token: issueToken(data, person) };
  });
}

function googleRoutes(router: Router, data: Data) {
  router.get('/auth/google_oauth2', (request) =>
    accountChooser(request, 'Google', accountsOf(data, 'google')),
  );
  router.post('/auth/google_oauth2', (request) => {
    const person = chosen(data, request);
    return tellApp({ serverAuthCode: person ? issueCode(data, 'google', person) : secret() });
  });
  router.post('/auth/google_oauth2/exchange', ({ body }) => {
    const code = takeCode(data, 'google', body?.auth_code);
    if (body?.signature !== googleSignature || !code) return refuse(unknownAccount('Google'));
    return { code: issueCode(data, 'oauth', code.person) };
  });
}

function microsoftRoutes(router: Router, data: Data) {
  const callback = `https://${rootHost}/auth/ms_graph/callback`;

  // The app stops the page on its way to the callback and takes the code from the address. It can stop
  // links, but no redirect of a server: so each account is a link.
  router.get('/common/oauth2/v2.0/authorize', ({ query }) => {
    if (query.get('client_id') !== microsoftClientId || query.get('redirect_uri') !== callback) {
      return card({ title: 'Sign in', status: 400 }, html`<h1>This app is not registered</h1>`);
    }
    const row = (person?: Person) => {
      const code = person ? issueCode(data, 'microsoft', person) : secret();
      const answer = new URLSearchParams({ code, state: query.get('state') ?? '' });
      return html`<a class="row" href="${throughGateway(`${callback}?${answer}`)}">
        ${accountRow(person)}
      </a>`;
    };
    return card(
      { title: 'Sign in with Microsoft' },
      html`<h1>Pick an account</h1>
        ${[...accountsOf(data, 'microsoft'), undefined].map(row)}`,
    );
  });
  router.post('/common/oauth2/v2.0/token', ({ body }) => {
    const code = takeCode(data, 'microsoft', body?.code);
    if (body?.client_id !== microsoftClientId || body.client_secret !== microsoftClientSecret) {
      return json(401, { error: 'invalid_client' });
    }
    if (!code) return json(400, { error: 'invalid_grant' });
    return {
      access_token: issueCode(data, 'microsoft token', code.person),
      refresh_token: secret(),
      token_type: 'Bearer',
    };
  });
  router.post('/auth/ms_graph/exchange', ({ body }) => {
    const token = takeCode(data, 'microsoft token', body?.ms_token);
    if (body?.signature !== microsoftSignature || !token)
      return refuse(unknownAccount('Microsoft'));
    return { code: issueCode(data, 'oauth', token.person) };
  });
}

function skoletubeRoutes(router: Router, data: Data) {
  router.get('/login', (request) =>
    accountChooser(request, 'Skoletube', accountsOf(data, 'skoletube')),
  );
  router.post('/login', (request) => {
    const person = chosen(data, request);
    return tellApp(
      person ? { access_token: issueToken(data, person) } : { error: unknownAccount('Skoletube') },
    );
  });
  // A Skoletube link ends in its key, which here is the user name.
  router.post('/auth/skoletube/exchange', ({ body }) => {
    const person = accountsOf(data, 'skoletube').find(
      ({ username }) => username === body?.skoletube_key,
    );
    if (!isRegisteredApp(body) || !(Number(body.expiry) > Date.now()) || !person) {
      return refuse(unknownAccount('Skoletube'));
    }
    return { access_token: issueCode(data, 'oauth', person) };
  });
}

/** An organisation's own page. Who is not on its list comes back without a token. */
function samlRoutes(router: Router, data: Data) {
  router.get('/auth/saml/{label}/{method}', (request) => {
    const organisation = data.organisations.find(({ label }) => label === request.params.label);
    const people = data.people.filter(({ tenantId }) => tenantId === organisation?.id);
    return accountChooser(request, organisation?.name ?? 'your school', people);
  });
  router.post('/auth/saml/{label}/{method}', (request) => {
    const person = chosen(data, request);
    return tellApp(person ? { access_token: issueToken(data, person) } : {});
  });
}

function exchangeCode(data: Data, { body }: ServiceRequest) {
  const refuseCode = (reason: string) =>
    json(400, { error: 'invalid_grant', error_description: reason });
  const code = takeCode(data, 'oauth', body?.code);
  if (!isRegisteredApp(body)) return refuseCode('This app is not registered.');
  const address = URL.canParse(body.redirect_uri) && new URL(body.redirect_uri);
  if (!address || !isOwnHost(address.host) || address.pathname !== '/auth/oauth2_code') {
    return refuseCode('The redirect address is not valid.');
  }
  if (!code) return refuseCode('We could not sign you in. Please try again.');
  return {
    access_token: issueToken(data, code.person),
    token_type: 'bearer',
    refresh_token: secret(),
    created_at: Date.now(),
  };
}

/** What a school's device management writes on a device, to prove whose it is. */
export const deviceHash = (host: string, user: string) =>
  createHmac('sha256', appSecret).update(`${host}:${user}`).digest('hex');

export function providerSignInRoutes(router: Router, data: Data) {
  appleRoutes(router, data);
  googleRoutes(router, data);
  microsoftRoutes(router, data);
  skoletubeRoutes(router, data);
  samlRoutes(router, data);
  router.post('/oauth/token', (request) => exchangeCode(data, request));

  // A support link signs a developer in as somebody else, once.
  router.post('/auth/mobile_login_as_user', ({ body }) => {
    const code = takeCode(data, 'support', body?.verification_token);
    if (!code) return refuse('The token may have expired.');
    const { tenantId } = code.person;
    return {
      access_token: issueToken(data, code.person),
      tenant_domain: data.organisations.find(({ id }) => id === tenantId)?.domainName,
      tenant_id: tenantId,
      user_id: code.userId,
    };
  });
  router.post('/auth/mdm_exchange', ({ body }) => {
    const { corkel_mdm_host: host, corkel_mdm_user: user, corkel_mdm_hash: hash } = body ?? {};
    const person = findPerson(data, user);
    if (!person || hash !== deviceHash(host, user)) {
      return refuse('This device is not managed by Corkel.');
    }
    return { access_token: issueToken(data, person) };
  });
}
