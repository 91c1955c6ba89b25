import { createHash } from 'node:crypto';
import { throughGateway } from '../addresses';
import { appIds } from '../configuration';
import { addPerson, type Data, findPerson, issueCode, issueToken, takeCode } from '../data/data';
import { isEmailAddress, type Person } from '../data/people';
import { card, type Html, html } from '../html';
import { json, redirect } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { isRegisteredApp } from './password_sign_in';

/** Codes go back to the app alone: to its own scheme, or to the page where the browser app runs. */
function isAppAddress(address: string, origin: string): boolean {
  if (address === 'corkel://') return true;
  if (!URL.canParse(address)) return false;
  const { origin: given, pathname } = new URL(address);
  return given === origin && pathname === '/';
}

function isValid({ query, origin }: ServiceRequest): boolean {
  return (
    appIds.includes(query.get('client_id') ?? '') &&
    query.get('response_type') === 'code' &&
    query.get('code_challenge_method') === 'S256' &&
    !!query.get('code_challenge') &&
    isAppAddress(query.get('redirect_uri') ?? '', origin)
  );
}

const invalidRequest = () =>
  card(
    { title: 'Open Corkel to continue', status: 400 },
    html`<h1>Open Corkel to continue</h1>
      <p class="soft">This page did not come from the Corkel app. Start again from there.</p>`,
  );

type Form = { email?: string; name?: string; wrong?: string };

const wrongText = (wrong?: string) => wrong && html`<p role="alert">${wrong}</p>`;

const field = (label: string, name: string, attributes: Html, value = '') =>
  html`<label for="${name}">${label}</label>
    <input id="${name}" name="${name}" value="${value}" required ${attributes} />`;

function pageAddress({ host, query }: ServiceRequest, page: 'login' | 'signup') {
  return throughGateway(`https://${host}/auth/${page}?${query}`);
}

const logInPage = (request: ServiceRequest, { email, wrong }: Form = {}) =>
  card(
    { title: 'Log in to Corkel', status: wrong ? 422 : 200 },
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
        ${wrongText(wrong)}
        <button>Log in</button>
      </form>
      <p>New to Corkel? <a href="${pageAddress(request, 'signup')}">Sign up</a></p>`,
  );

const signUpPage = (request: ServiceRequest, { email, name, wrong }: Form = {}) =>
  card(
    { title: 'Sign up for Corkel', status: wrong ? 422 : 200 },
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
        ${wrongText(wrong)}
        <button>Sign up</button>
      </form>
      <p>Already have an account? <a href="${pageAddress(request, 'login')}">Log in</a></p>`,
  );

/** Back to the app with a code. The code comes first: the app knows its own link by that. */
function returnToApp(data: Data, { query }: ServiceRequest, person: Person) {
  const code = issueCode(data, 'browser', person, {
    clientId: query.get('client_id')!,
    challenge: query.get('code_challenge')!,
  });
  const address = query.get('redirect_uri')!;
  const answer = new URLSearchParams({ code, state: query.get('state') ?? '' });
  return redirect(`${address}${address.includes('?') ? '&' : '?'}${answer}`);
}

function exchangeCode(data: Data, body: any) {
  const refuse = (status: number, error: string) => json(status, { error });
  const code = takeCode(data, 'browser', body?.code);
  if (body?.grant_type !== 'authorization_code') return refuse(400, 'unsupported_grant_type');
  if (!isRegisteredApp(body)) return refuse(401, 'invalid_client');
  const challenge = createHash('sha256').update(String(body.code_verifier)).digest('base64url');
  if (!code || code.clientId !== body.client_id || code.challenge !== challenge) {
    return refuse(400, 'invalid_grant');
  }
  return { access_token: issueToken(data, code.person), token_type: 'bearer' };
}

export function browserSignInRoutes(router: Router, data: Data) {
  router.get('/auth/login', (request) =>
    isValid(request) ? logInPage(request) : invalidRequest(),
  );
  router.get('/auth/signup', (request) =>
    isValid(request) ? signUpPage(request) : invalidRequest(),
  );

  router.post('/auth/login', (request) => {
    if (!isValid(request)) return invalidRequest();
    const { email, password } = request.body ?? {};
    const person = findPerson(data, email);
    if (!person?.password || person.password !== password) {
      return logInPage(request, { email, wrong: 'That email and password do not match.' });
    }
    if (person.isSuspended) {
      return logInPage(request, { email, wrong: 'This account is suspended.' });
    }
    return returnToApp(data, request, person);
  });

  router.post('/auth/signup', (request) => {
    if (!isValid(request)) return invalidRequest();
    const { name = '', email = '', password = '' } = request.body ?? {};
    const again = (wrong: string) => signUpPage(request, { name, email, wrong });
    if (!name.trim()) return again('Please tell us your name.');
    if (!isEmailAddress(email)) return again('That email address is not complete.');
    if (password.length < 8) return again('The password needs at least 8 characters.');
    if (findPerson(data, email)) return again('There is an account with this email already.');
    const person = { name, email, password, tenantId: 1, roads: ['password' as const] };
    return returnToApp(data, request, addPerson(data, person));
  });

  router.post('/auth/app_pkce_token', ({ body }) => exchangeCode(data, body));
}
