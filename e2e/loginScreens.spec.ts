/*
 * Drives the app's login, signup and provider screens in a browser, and checks both what the user
 * sees and which requests reached the service. Tests open a login screen, look up an account or an
 * organisation, and then wait for a named user to be signed in. The request log then tells which
 * host, tenant and headers were used, so it is read after the screen has shown that the step is
 * done. Faults set through service.control drop requests until they are cleared, which is how
 * failures and retries are played out.
 */
import type { Page } from '@playwright/test';
import { seedPassword } from '../service/data/users';
import {
  currentScreen,
  expect,
  expectSignedIn,
  followLink,
  goBack,
  openScreen,
  signIn,
  test,
} from './fixtures';
import { stateFile, stored } from './stored';

/**
 * These locators take the last match, because screens that share a test id can be in the page
 * together. Playwright would otherwise refuse to act on a locator that matches two elements.
 */
const email = (page: Page) => page.getByTestId('email-username-input').last();
const password = (page: Page) => page.getByTestId('password-input').last();
const submit = (page: Page) => page.getByTestId('submit-button').last();
const spinner = (page: Page) => page.getByLabel('loading.spinner');

/** Opens the app's own login screens, which are used when the service's login page is turned off. */
async function openLogin(page: Page, locale = 'en') {
  // The default is English because the tests find buttons and messages by their English text.
  await page.goto(`/?capabilities=webLogin:off&locale=${locale}`);
  await page.getByTestId('login-button').click();
}

/**
 * Submits the email address alone. For a known account the password field comes up afterwards, so
 * callers fill it in as a separate step. The signup tests use this for their first step too.
 */
async function findAccount(page: Page, name: string) {
  await email(page).fill(name);
  await submit(page).click();
}

/**
 * Needs the first login screen, where the link is. A test that opens the domain screen directly
 * calls enterDomain instead.
 */
async function findOrganisation(page: Page, domain: string) {
  await page.getByRole('link', { name: 'Satchelon and Portavel' }).click();
  await enterDomain(page, domain);
}

async function enterDomain(page: Page, domain: string) {
  await page.getByRole('textbox', { name: 'Domain' }).fill(domain);
  await submit(page).click();
}

test('signs in with a password, ignoring capitals and surrounding spaces in the email address', async ({
  page,
  log,
}) => {
  await openLogin(page);
  await findAccount(page, 'nobody@corkel.test');
  await expect(page.getByText('User not found')).toBeVisible();
  // The button must be usable again after a failed lookup, since the next address is submitted
  // from the same screen.
  await expect(submit(page)).toBeEnabled();

  await email(page).fill(' Ann@Example.ORG ');
  await expect(email(page)).toHaveValue('ann@example.org');
  await submit(page).click();
  await expect(page.getByRole('heading', { name: 'Log in with email' })).toBeVisible();
  // Ann's account has a password but no provider.
  await expect(page.getByRole('button', { name: /^Continue with/ })).toHaveCount(0);

  await password(page).fill('whiteboard');
  await submit(page).click();
  await expect(page.getByText('Wrong password')).toBeVisible();
  // A rejected password can't be sent again unchanged. The test types another one before it
  // presses Enter.
  await expect(submit(page)).toBeDisabled();

  // Taken before the request, so that the lower limit for the expiry holds however long signing in
  // takes.
  const before = Date.now();
  await password(page).fill(seedPassword);
  await password(page).press('Enter');
  await expectSignedIn(page, 'Ann Okafor');

  // The attempt with the wrong password is in the log as well, so the last entry is the one that
  // succeeded.
  const login = log.last('/api/auth/app_login')!;
  expect(login).toMatchObject({ method: 'POST', host: 'corkel.test', body: { tenant_id: 1 } });
  // Both values are in milliseconds, so the login must stay valid for at least 1,000 seconds after
  // the test took the time.
  expect((login.body as { expiry: number }).expiry).toBeGreaterThanOrEqual(before + 1_000_000);
  // There is no token yet when the password is checked. The token first matters for loading the
  // user, which must send it as a bearer token.
  expect(login.headers).not.toHaveProperty('authorization');
  expect(log.last('/session')?.headers.authorization).toMatch(/^Bearer /);
});

test.describe('without a connection', () => {
  // Makes one test from each pair: the first part goes into the title, and the second is the path
  // whose requests are dropped.
  for (const [step, path] of [
    ['checking the password', '/api/auth/app_login'],
    ['loading the user', '/session'],
  ]) {
    test(`shows an alert when ${step} fails, and lets the user try again`, async ({
      page,
      service,
    }) => {
      await openLogin(page);
      await findAccount(page, 'ann@example.org');
      await password(page).fill(seedPassword);
      // Added after the account has been found, so that the fault hits the step under test and not
      // the lookup before it.
      service.control.addFault({ path, drop: 'request' });
      await submit(page).click();

      await page.getByRole('alertdialog', { name: 'Oops!' }).getByRole('button').click();
      // A spinner left behind by the failed attempt would mean that the screen is still busy.
      await expect(spinner(page)).toHaveCount(0);
      // Must come before the second click, or that attempt would fail too. The password is not
      // typed again, so the screen has to have kept it.
      service.control.clearFaults();
      await submit(page).click();
      await expectSignedIn(page, 'Ann Okafor');
    });
  }
});

test.describe('an organisation', () => {
  for (const domain of ['acme', 'https://acme.corkel.test/dashboard']) {
    test(`is found by the domain "${domain}", and signs users in on its own host`, async ({
      page,
      log,
    }) => {
      await openLogin(page);
      await findOrganisation(page, domain);
      await expect(page.getByText('Acme Academy')).toBeVisible();
      // Given a list, toHaveText also checks the number and order of the buttons, so a fourth
      // provider would fail the test.
      await expect(page.getByRole('button', { name: /^(Log in|Continue) with/ })).toHaveText([
        'Log in with Google',
        'Continue with Staff login',
        'Continue with Student login',
      ]);

      // An organisation's screen has the email and password fields together and accepts plain user
      // names, so findAccount is not used here.
      await email(page).fill('nobody');
      await password(page).fill(seedPassword);
      await submit(page).click();
      await expect(page.getByText('User not found')).toBeVisible();

      // Only the name is replaced. The password from the failed attempt must still be in its
      // field.
      await email(page).fill('helen');
      await submit(page).click();
      await expectSignedIn(page, 'Helen Marsh');
      // Tenant 5 goes with Acme's host, while a login on the main site sends tenant 1.
      const login = { host: 'acme.corkel.test', body: { tenant_id: 5, email: 'helen' } };
      expect(log.last('/api/auth/app_login')).toMatchObject(login);
    });
  }

  test('stays selected after the user has opened the page for resetting a password', async ({
    page,
    service,
    log,
  }) => {
    await openLogin(page);
    await findOrganisation(page, 'acme');
    await expect(page.getByText('Acme Academy')).toBeVisible();
    // The reset page belongs to the main site. Going back must not depend on looking up the organisation again.
    service.control.addFault({ path: '/api/tenants', drop: 'request' });
    await page.getByRole('link', { name: 'Forgot Password' }).click();
    await expect(page.getByRole('heading', { name: 'Reset password' })).toBeVisible();
    // Both the link and this button are used while organisation lookups fail, so Helen can log in
    // below only if the app has remembered Acme.
    await page.getByRole('button', { name: 'Back' }).click();

    await logInAsHelen(page);
    expect(log.last('/api/auth/app_login')?.host).toBe('acme.corkel.test');
  });

  const volcanoes = 'https://corkel.test/ada/volcanoes';
  const skoletube = 'https://skoletube.test/login?key=soren';

  // Works only while Acme's login screen is open, because it fills in the name and password in one
  // step. It returns once Helen is signed in.
  async function logInAsHelen(page: Page) {
    await email(page).fill('helen');
    await password(page).fill(seedPassword);
    await submit(page).click();
    await expectSignedIn(page, 'Helen Marsh');
  }

  // Each leave function starts on Acme's login screen and does something that should make the app
  // forget Acme. It either signs in the next user or leaves that user signed in, and the loop
  // below then checks the name in next.
  const deselections: [name: string, leave: (page: Page) => Promise<void>, next: string][] = [
    [
      'a restart',
      async (page) => {
        const state = async () => (await stored(page, 'files', stateFile)).app;
        // Waits until the choice of Acme has been saved. If the page were reloaded earlier, there
        // might be nothing to forget, and the test would prove nothing.
        await expect.poll(state).toMatchObject({ tenantedHostName: 'acme.corkel.test' });
        await page.reload();
        await signIn(page);
      },
      'Ada Lindqvist',
    ],
    [
      'a link',
      async (page) => {
        await followLink(page, volcanoes);
        // Following the link may return before the screen has changed, and the Back button must
        // belong to the board.
        await expect.poll(() => currentScreen(page)).toBe('CorkelScreen');
        await page.getByRole('button', { name: 'Back' }).click();
        await signIn(page);
      },
      'Ada Lindqvist',
    ],
    [
      'a signup',
      async (page) => {
        await followLink(page, volcanoes);
        await page.getByRole('menuitem', { name: 'More' }).click();
        await page.getByRole('button', { name: 'Sign up' }).click();
        await page.getByLabel('Enter email address').fill('new.teacher@example.org');
        await page.keyboard.press('Enter');
        await expect(page.getByRole('heading', { name: 'Sign up with email' })).toBeVisible();
        await password(page).filter({ visible: true }).fill('12345678');
        await page.keyboard.press('Enter');
        await expect.poll(() => currentScreen(page)).toBe('CorkelScreen');
        await page.getByRole('button', { name: 'Back' }).click();
      },
      'new.teacher',
    ],
    [
      'switching accounts',
      async (page) => {
        await logInAsHelen(page);
        await followLink(page, 'https://corkel.test/ann_okafor/report_card_drafts');
        // A frame locator is looked up anew at each use, so this one still works after the account
        // has changed and the access page has been loaded again.
        const accessPage = page.frameLocator('iframe').last();
        await accessPage.getByRole('link', { name: 'Use another account' }).click();
        // Signing in can start only when the app is back at its signed-out screen.
        await page.getByRole('button', { name: 'Log in' }).waitFor();
        await signIn(page);
        // This user can't open the board either.
        await accessPage.getByRole('link', { name: 'Request access' }).waitFor();
        await goBack(page);
      },
      'Ada Lindqvist',
    ],
    ['a Skoletube link', (page) => followLink(page, skoletube), 'Søren Holm'],
    [
      'a Skoletube link while signed in',
      async (page) => {
        await logInAsHelen(page);
        await followLink(page, skoletube);
        // With Helen signed in, the link doesn't switch users at once: this button has to be
        // pressed first.
        await page.getByRole('button', { name: 'Continue' }).click();
      },
      'Søren Holm',
    ],
  ];
  for (const [name, leave, next] of deselections) {
    test(`is deselected by ${name} so that the next user signs in to the main site`, async ({
      page,
      log,
    }) => {
      await page.goto('/');
      // Goes straight to the domain screen, because this test starts the app without turning off
      // the web login and so doesn't pass through openLogin.
      await openScreen(page, 'SatchelonDomainScreen');
      await enterDomain(page, 'acme');
      await expect(page.getByText('Acme Academy')).toBeVisible();
      await leave(page);
      // Must come before the log is read: by then the app has loaded the user, so the last session
      // request belongs to the next user and not to Helen.
      await expectSignedIn(page, next);
      expect(log.last('/session')?.host).toBe('corkel.test');
    });
  }

  test('that does not exist is rejected, and does not affect the next lookup', async ({
    page,
    log,
  }) => {
    await openLogin(page);
    await findOrganisation(page, 'nosuch');
    await expect(page.getByText('Invalid domain name')).toBeVisible();
    await expect(submit(page)).toBeDisabled();
    const domain = page.getByRole('textbox', { name: 'Domain' });
    // Measures the vertical middle of the field and of the text beside it while the error is
    // showing. A field at 100 with height 40 and a text at 110 with height 20 both have their
    // middle at 120. The callback is async, so the list holds promises, which are awaited below.
    const centers = [domain, page.getByText('.corkel.test', { exact: true })].map(async (part) => {
      const { y, height } = (await part.boundingBox())!;
      return y + height / 2;
    });
    // With 0 digits, toBeCloseTo accepts a difference of less than half a pixel.
    expect(await centers[0]).toBeCloseTo((await centers[1])!, 0);

    await domain.fill('acme');
    await submit(page).click();
    await expect(page.getByText('Acme Academy')).toBeVisible();

    // After going back to the main site's screens, the app looks up accounts there again.
    await page.getByRole('button', { name: 'Back' }).last().click();
    // The first step back leaves Acme's login screen for the domain screen, and the second leaves
    // that for the main site's login.
    await page.getByRole('button', { name: 'Back' }).last().click();
    await findAccount(page, 'ann@example.org');
    await expect(password(page)).toBeVisible();
    expect(log.last('/api/auth/app_login')?.host).toBe('corkel.test');
  });
});

test.describe('signing up', () => {
  test('creates an account only with a valid email address and a password that is long enough', async ({
    page,
    log,
  }) => {
    await page.goto('/?capabilities=webLogin:off');
    await page.getByTestId('signup-button').click();
    await findAccount(page, 'a.b@c');
    await expect(page.getByText('Email is invalid')).toBeVisible();
    // The app has to reject 'a.b@c' by itself, without asking the service.
    expect(log.all('/api/auth/app_login')).toHaveLength(0);

    await findAccount(page, 'new.teacher@example.org');
    // Seven characters are refused and eight are accepted below, which pins down the limit from
    // both sides. The short password must not reach the service either.
    await password(page).fill('1234567');
    await submit(page).click();
    await expect(page.getByText('Password is too short')).toBeVisible();
    expect(log.all('/api/auth/app_signup')).toHaveLength(0);

    await password(page).fill('12345678');
    await submit(page).click();
    await expectSignedIn(page, 'new.teacher');
  });

  test('offers to log in when the email address already has an account', async ({ page }) => {
    await page.goto('/?capabilities=webLogin:off');
    await page.getByTestId('signup-button').click();
    await findAccount(page, 'ada@corkel.test');
    const welcomeBack = page.getByRole('dialog', { name: 'Welcome back' });
    await expect(welcomeBack).toBeVisible();
    await goBack(page);
    await expect(welcomeBack).toBeHidden();
    // The back button must close only the dialog, not the screen as well.
    await submit(page).click();
    // Submitting the same address again has brought the dialog back, which shows that the signup
    // screen was still open with its field filled in.
    await page.getByRole('button', { name: 'Continue to log in' }).click();
    await expect(page.getByRole('heading', { name: 'Log in with email' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue with Google' })).toBeVisible();
    await expect(page.getByRole('button', { name: /Skoletube/ })).toHaveCount(0);
  });
});

test.describe('sign-in providers', () => {
  const ada = /Ada Lindqvist/;

  test('signs in with Google in a popup, even if the user has closed the first one', async ({
    page,
    log,
  }) => {
    await openLogin(page);
    const google = page.getByRole('button', { name: 'Log in with Google' });
    // Starts listening before the click, because a popup that opened first would be missed.
    // Awaiting it here would block the test before the click.
    const closed = page.waitForEvent('popup');
    await google.click();
    await (await closed).close();
    // Closing the popup counts as giving up, so the button has to become usable again.
    await expect(google).toBeEnabled();

    const popup = page.waitForEvent('popup');
    await google.click();
    await (await popup).getByRole('button', { name: ada }).click();
    await expectSignedIn(page);
    // The closed popup must not have led to an exchange, so there is one for the two attempts.
    expect(log.all('/auth/google_oauth2/exchange')).toHaveLength(1);
  });

  test('rejects an unknown Apple account, and then accepts a known one', async ({ page, log }) => {
    await openLogin(page);
    await page.getByRole('button', { name: 'Sign in with Apple' }).click();
    const frame = page.frameLocator('iframe');
    await frame.getByRole('button', { name: /Somebody else/ }).click();
    await page
      .getByRole('alertdialog')
      .filter({ hasText: 'No Corkel account belongs to this Apple account.' })
      .getByRole('button')
      .click();
    // toEqual allows no further parameters. The tenant is a string here because it comes from the
    // address.
    expect(log.last('/auth/apple')?.query).toEqual({ platform: 'android', tenant_id: '1' });

    await page.getByRole('link', { name: /back/ }).click();
    await page.getByRole('button', { name: 'Sign in with Apple' }).click();
    await frame.getByRole('button', { name: ada }).click();
    await expectSignedIn(page);
  });

  test("uses Microsoft's code only once, and never loads the callback page", async ({
    page,
    log,
  }) => {
    await openLogin(page);
    await page.getByRole('button', { name: 'Log in with Microsoft' }).click();
    const frame = page.frameLocator('iframe');
    const ownPage = frame.getByRole('heading', { name: 'Pick an account' });
    // Sends the provider's own page to an address that contains a code. The app must not mistake
    // it for the result, which is expected at the callback address.
    await ownPage.evaluate(() => window.location.assign(`${window.location.href}&code=stray`));
    // The second request is the reloaded page. Without this wait, the click below could land on
    // the page that is about to go away.
    await expect.poll(() => log.all('/common/oauth2/v2.0/authorize').length).toBe(2);
    await frame.getByRole('link', { name: ada }).click();
    await expectSignedIn(page);
    expect(log.all('/common/oauth2/v2.0/token')).toHaveLength(1);
    // The app has to take the code from the callback address before that page is requested.
    expect(log.all('/auth/ms_graph/callback')).toHaveLength(0);
    // The request for the token goes to the provider, so it must not carry the app's own
    // authorization.
    expect(log.last('/common/oauth2/v2.0/token')?.headers).not.toHaveProperty('authorization');
  });

  test("offers to retry when a provider's page does not load", async ({ page, service }) => {
    await openLogin(page);
    for (const [button, path] of [
      ['Log in with Microsoft', '/common/oauth2/v2.0/authorize'],
      ['Sign in with Apple', '/auth/apple'],
    ] as const) {
      service.control.addFault({ path, drop: 'request' });
      await page.getByRole('button', { name: button }).click();
      const notice = page.getByText('Please check your internet connection and try again');
      await expect(notice).toBeVisible();
      await page.getByRole('button', { name: 'Try again' }).click();
      // The fault is still active during the first retry, so the notice has to stay or come back.
      // The second retry comes after the fault is cleared and succeeds.
      await expect(notice).toBeVisible();
      service.control.clearFaults();
      await page.getByRole('button', { name: 'Try again' }).click();
      await expect(page.frameLocator('iframe').getByText('Ada Lindqvist')).toBeVisible();
      await expect(notice).toBeHidden();
      // Returns to the login screen, where the next round looks for its button.
      await goBack(page);
    }
  });

  test('ignores access tokens that a page on another host sends', async ({ page, log }) => {
    // Builds a script that posts a token to the app in the way a page inside the app's web view
    // would.
    const messageScript = (token: string) =>
      `<script>parent.corkelPage?.(window); ReactNativeWebView.postMessage('{"access_token":"${token}"}')</script>`;
    await page.route('**/_/foreign.test/', (route) =>
      route.fulfill({ contentType: 'text/html', body: `${messageScript('stolen')}Welcome` }),
    );
    // Replaces Apple's login page with a link to the foreign page, so that the app's own frame
    // ends up on another host.
    await page.route('**/_/corkel.test/auth/apple?*', (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: '<a href="/_/foreign.test/">Win a prize</a>',
      }),
    );
    await openLogin(page);
    // Drops earlier requests, so that any session request found at the end must come from the
    // foreign page's message.
    log.clear();
    await page.getByRole('button', { name: 'Sign in with Apple' }).click();
    await page.frameLocator('iframe').getByText('Win a prize').click();
    // The text follows the script in the page, so the message has been sent by the time the text
    // is visible. Checking earlier could pass before the app had a chance to react.
    await expect(page.frameLocator('iframe').getByText('Welcome')).toBeVisible();
    expect(await currentScreen(page)).toBe('AppleScreen');
    expect(log.all('/session')).toEqual([]);
  });

  test('offers Skoletube when the app is in Danish', async ({ page }) => {
    await openLogin(page, 'da');
    await page.getByRole('button', { name: /Skoletube/ }).click();
    await page.frameLocator('iframe').getByRole('button', { name: 'Søren Holm' }).click();
    await expectSignedIn(page, 'Søren Holm');
  });

  test("sends the app's headers only to an organisation's own host", async ({ page, log }) => {
    await openLogin(page);
    await findOrganisation(page, 'acme');
    const frame = page.frameLocator('iframe');

    await page.getByRole('button', { name: 'Continue with Student login' }).click();
    await frame.getByRole('button', { name: /Somebody else/ }).click();
    await page.getByRole('button', { name: 'Okay' }).click();
    // The student provider's page must be requested without the app's version header, whereas the
    // staff provider's first page, checked below, must have it.
    expect(log.last('/auth/saml/acme/saml_2')?.headers).not.toHaveProperty('kv-mobile-version');

    await page.getByRole('button', { name: 'Continue with Staff login' }).click();
    await frame.getByRole('button', { name: /Helen Marsh/ }).click();
    await expectSignedIn(page, 'Helen Marsh');
    // Takes the earliest request, which opened the page; later requests to the same path are not
    // judged.
    const [firstPage] = log.all('/auth/saml/acme/saml_1');
    expect(firstPage?.headers).toHaveProperty('kv-mobile-version');
  });
});

test('changes the language immediately, and reopens the menu at its top level', async ({
  page,
}) => {
  const language = (name: string) => page.getByRole('radio', { name, exact: true });
  await openLogin(page, '');
  await page.getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: /^Language/ }).click();
  // Puts the mouse over the list, since the wheel scrolls whatever is under the pointer.
  await language('English').hover();
  // The entry may be further down the list, so each round scrolls and then tries a click. The
  // short timeout ends a failed click quickly and lets the next round scroll again.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await language('_English_').click({ timeout: 500 });
  }).toPass();
  await expect(language('_English_')).toBeChecked();
  // This language puts underscores around the texts, so 'More' is shown as '_More_'. Finding such
  // a text shows that the screen changed without a restart.
  await expect(page.getByText('_Welcome back to where you belong_')).toBeVisible();
  await page.keyboard.press('Escape');

  await page.getByRole('button', { name: '_More_' }).click();
  // This entry is on the menu's top level, so it would be missing if the menu reopened at the list
  // of languages.
  await page.getByRole('button', { name: '_Accessibility_' }).click();
  await expect(page.frameLocator('iframe').getByText('Corkel works with screen')).toBeVisible();
});

test('offers to retry when the help page does not load', async ({ page, service }) => {
  await openLogin(page);
  service.control.addFault({ path: '/l/en', drop: 'request' });
  await page.getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Help' }).click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  // Cleared before the retry, which would otherwise be dropped like the first request.
  service.control.clearFaults();
  await tryAgain.click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Help' })).toBeVisible();
});

test("closes a tablet's popover when a new writing direction moves its button to the other side", async ({
  page,
}, { project }) => {
  test.skip(project.name === 'phone', 'a drawer has no button to point at');
  await openLogin(page, '');
  await page.getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: /^Language/ }).click();
  // Arabic is written from right to left, so the layout is mirrored and the button that the
  // popover points at changes sides.
  await page.getByRole('radio', { name: 'العربية' }).click();
  // The language choices are inside the popover, so none may be left once it has closed.
  await expect(page.getByRole('radio')).toHaveCount(0);
});
