import { appIds, appSecret, staticHost } from '../configuration';
import { addUser, type Data, findUser, issueToken, createSecret } from '../data/data';
import { isEmailAddress, type Organisation, type User } from '../data/users';
import { jsonReply, Refusal } from '../replies';
import type { Router, ServiceRequest } from '../router';

export const isRegisteredApp = (body: any) =>
  appIds.includes(body?.client_id) && body.client_secret === appSecret;

/** Returns the organisation with this host, or the main site if there is none. */
const getOrganisationByHost = (data: Data, host: string): Organisation =>
  data.organisations.find(({ domainName }) => domainName === host) ?? data.organisations[0]!;

const credentials = (data: Data, user: User) => ({
  access_token: issueToken(data, user),
  expires_in: 7_776_000,
  refresh_token: createSecret(),
  token_type: 'bearer',
});

const refuse = (error: string, code: string) => jsonReply(401, { error, error_code: code });

function checkSignInRequest(body: any) {
  if (!isRegisteredApp(body)) throw new Refusal(403, { error: 'This app is not registered.' });
  if (!(Number(body.expiry) > Date.now())) {
    throw new Refusal(403, { error: 'This request has expired. Please try again.' });
  }
}

/**
 * Returns the organisation's SAML logins. Staff sign in on the organisation's own host, and students on an external
 * provider's host.
 */
const samlMethods = ({ domainName, label, signInMethods }: Organisation) =>
  [
    { name: 'saml_1', display_name: 'Staff login', host: domainName },
    { name: 'saml_2', display_name: 'Student login', host: 'sso.school-id.test' },
  ]
    .filter(({ name }) => (signInMethods as string[]).includes(name))
    .map(({ host, ...method }) => ({
      ...method,
      logo: `https://${staticHost}/logos/${label}.png`,
      url: `https://${host}/auth/saml/${label}/${method.name}`,
    }));

const loginMethods = (methods: object[]) => ({
  data: { attributes: { login_methods: methods } },
});

function findLoginMethods(data: Data, { host, query }: ServiceRequest) {
  const organisation = getOrganisationByHost(data, host);
  const login = query.get('email_or_username');
  if (login === null) {
    const plain = organisation.signInMethods.filter((method) => !method.startsWith('saml'));
    return loginMethods([...plain.map((name) => ({ name })), ...samlMethods(organisation)]);
  }
  const user = findUser(data, login, organisation.id);
  const refuseLookup = (title: string, code: string) =>
    jsonReply(404, { errors: [{ status: '404', title, code }] });
  if (!user) return refuseLookup('User not found', 'NO_USER');
  if (user.isSuspended) return refuseLookup('Account suspended', 'SUSPENDED_ACCOUNT');
  return loginMethods(user.signInMethods.map((name) => ({ name })));
}

function logIn(data: Data, { body }: ServiceRequest) {
  checkSignInRequest(body);
  const user = findUser(data, body.email, Number(body.tenant_id));
  if (!user) return refuse('No account has this email or username.', 'NO_USER');
  if (user.isSuspended) return refuse('This account is suspended.', 'SUSPENDED_ACCOUNT');
  if (!user.password || user.password !== body.password) {
    return refuse('The password is wrong.', 'WRONG_PASSWORD');
  }
  return credentials(data, user);
}

function signUp(data: Data, { body }: ServiceRequest) {
  checkSignInRequest(body);
  const email = String(body.email ?? '').trim();
  const password = String(body.password ?? '');
  if (!isEmailAddress(email)) return refuse('The email is not valid.', 'INVALID_ATTRIBUTE');
  if (password.length < 8) return refuse('The password is too short.', 'PASSWORD_TOO_SHORT');
  if (findUser(data, email)) return refuse('This email is taken.', 'EMAIL_ALREADY_IN_USE');
  const user = addUser(data, {
    name: email.split('@')[0]!,
    email,
    password,
    tenantId: Number(body.tenant_id) || 1,
    signInMethods: ['password'],
  });
  return { credentials: credentials(data, user) };
}

function resetPassword(data: Data, { body }: ServiceRequest) {
  checkSignInRequest(body);
  const user = findUser(data, body.email, Number(body.tenant_id) || 1);
  if (!user) return jsonReply(404, { error: 'No account has this email.' });
  return { message: `We sent a link for a new password to ${user.email}.` };
}

export function passwordSignInRoutes(router: Router, data: Data) {
  router.get('/api/auth/app_login', (request) => findLoginMethods(data, request));
  router.post('/api/auth/app_login', (request) => logIn(data, request));
  router.post('/api/auth/app_signup', (request) => signUp(data, request));
  router.post('/api/auth/app_reset_password', (request) => resetPassword(data, request));
}
