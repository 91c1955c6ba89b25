import { createHash } from 'node:crypto';
import { throughGateway } from '../gatewayUrls';
import { appIds } from '../configuration';
import { addUser, type Data, findUser, issueCode, issueToken, redeemCode } from '../data/data';
import { isEmailAddress, type User } from '../data/users';
import { cardPage, type Html, html } from '../html';
import { jsonReply, redirect } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { isRegisteredApp } from './passwordSignIn';

/**
 * Whether a redirect URL leads back to the app, either through its own URL scheme or to the browser app's page. Sign-in
 * codes must not be sent anywhere else.
 */
function isAppAddress(address: string, origin: string): boolean {
  if (address === 'corkel://') return true;
  if (!URL.canParse(address)) return false;
  const { origin: redirectOrigin, pathname } = new URL(address);
  return redirectOrigin === origin && pathname === '/';
}

function isValidSignInRequest({ query, origin }: ServiceRequest): boolean {
  return (
    appIds.includes(query.get('client_id') ?? '') &&
    query.get('response_type') === 'code' &&
    query.get('code_challenge_method') === 'S256' &&
    !!query.get('code_challenge') &&
    isAppAddress(query.get('redirect_uri') ?? '', origin)
  );
}

const invalidRequestPage = () =>
  cardPage(
    { title: 'Open Corkel to continue', status: 400 },
    html`<h1>Open Corkel to continue</h1>
      <p class="soft">This page did not come from the Corkel app. Start again from there.</p>`,
  );

type Form = { email?: string; name?: string; error?: string };

const renderError = (error?: string) => error && html`<p role="alert">${error}</p>`;

const field = (label: string, name: string, attributes: Html, value = '') =>
  html`<label for="${name}">${label}</label>
    <input id="${name}" name="${name}" value="${value}" required ${attributes} />`;

function pageAddress({ host, query }: ServiceRequest, page: 'login' | 'signup') {
  return throughGateway(`https://${host}/auth/${page}?${query}`);
}

const logInPage = (request: ServiceRequest, { email, error }: Form = {}) =>
  cardPage(
    { title: 'Log in to Corkel', status: error ? 422 : 200 },
    html`<h1>Welcome back</h1>
      <p class="soft">Log in to see your boards.</p>
      <form method="post" action="${pageAddress(request, 'login')}">
        ${field(
          'Email or username',
          'email',
          html`autocomplete="username" autocapitalize="none"`,
          email,
        )}
        ${field('Password', 'password', html`type="password" autocomplete="current-password"`)}
        ${renderError(error)}
        <button>Log in</button>
      </form>
      <p>New to Corkel? <a href="${pageAddress(request, 'signup')}">Sign up</a></p>`,
  );

const signUpPage = (request: ServiceRequest, { email, name, error }: Form = {}) =>
  cardPage(
    { title: 'Sign up for Corkel', status: error ? 422 : 200 },
    html`<h1>Make your first board</h1>
      <p class="soft">An account is free and takes a minute.</p>
      <form method="post" action="${pageAddress(request, 'signup')}">
        ${field('Your name', 'name', html`autocomplete="name"`, name)}
        ${field('Email', 'email', html`type="email" autocomplete="email"`, email)}
        ${field(
          'Password',
          'password',
          html`type="password" autocomplete="new-password" minlength="8" aria-describedby="rule"`,
        )}
        <p class="soft" id="rule">At least 8 characters.</p>
        ${renderError(error)}
        <button>Sign up</button>
      </form>
      <p>Already have an account? <a href="${pageAddress(request, 'login')}">Log in</a></p>`,
  );

/**
 * Redirects to the app with a one-time code. `code` must be the first parameter, because the app uses it to recognise
 * the redirect.
 */
function redirectToApp(data: Data, { query }: ServiceRequest, user: User) {
  const code = issueCode(data, 'browser', user, {
    clientId: query.get('client_id')!,
    challenge: query.get('code_challenge')!,
  });
  const address = query.get('redirect_uri')!;
  const params = new URLSearchParams({ code, state: query.get('state') ?? '' });
  return redirect(`${address}${address.includes('?') ? '&' : '?'}${params}`);
}

function exchangeCode(data: Data, body: any) {
  const refuse = (status: number, error: string) => jsonReply(status, { error });
  const code = redeemCode(data, 'browser', body?.code);
  if (body?.grant_type !== 'authorization_code') return refuse(400, 'unsupported_grant_type');
  if (!isRegisteredApp(body)) return refuse(401, 'invalid_client');
  const challenge = createHash('sha256').update(String(body.code_verifier)).digest('base64url');
  if (!code || code.clientId !== body.client_id || code.challenge !== challenge) {
    return refuse(400, 'invalid_grant');
  }
  return { access_token: issueToken(data, code.user), token_type: 'bearer' };
}

export function browserSignInRoutes(router: Router, data: Data) {
  router.get('/auth/login', (request) =>
    isValidSignInRequest(request) ? logInPage(request) : invalidRequestPage(),
  );
  router.get('/auth/signup', (request) =>
    isValidSignInRequest(request) ? signUpPage(request) : invalidRequestPage(),
  );

  router.post('/auth/login', (request) => {
    if (!isValidSignInRequest(request)) return invalidRequestPage();
    const { email, password } = request.body ?? {};
    const user = findUser(data, email);
    if (!user?.password || user.password !== password) {
      return logInPage(request, { email, error: 'That email and password do not match.' });
    }
    if (user.isSuspended) {
      return logInPage(request, { email, error: 'This account is suspended.' });
    }
    return redirectToApp(data, request, user);
  });

  router.post('/auth/signup', (request) => {
    if (!isValidSignInRequest(request)) return invalidRequestPage();
    const { name = '', email = '', password = '' } = request.body ?? {};
    const showError = (error: string) => signUpPage(request, { name, email, error });
    if (!name.trim()) return showError('Please tell us your name.');
    if (!isEmailAddress(email)) return showError('That email address is not complete.');
    if (password.length < 8) return showError('The password needs at least 8 characters.');
    if (findUser(data, email)) return showError('There is an account with this email already.');
    const user = { name, email, password, tenantId: 1, signInMethods: ['password' as const] };
    return redirectToApp(data, request, addUser(data, user));
  });

  router.post('/auth/app_pkce_token', ({ body }) => exchangeCode(data, body));
}
