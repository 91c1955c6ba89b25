// Runs the Android app's JavaScript on a simulated phone. Signs in, opens every screen, and calls the functions that use
// the device. Fails if anything would go wrong on a real phone.
//   npm run device              tests the current app. VERBOSE=1 shows its log
//   npm run device -- FOLDER    tests an existing Android export
import { getConfig } from 'expo/config';
import { fonts } from '../../app.config';
import { startService } from '../../service/service';
import { buildAndroidApp } from '../build.mjs';
import { command, CommandFailed, root } from '../tools.mjs';
import { getRootComponent, writeNativeProject } from './natives/nativeProject';
import { readNatives } from './natives/readNatives';
import { openScreens } from './openScreens';
import { getTopScreen, press, waitFor } from './userActions';
import { type Phone, startPhone } from './phone';
import { visitBoard } from './visitBoard';

type Service = Awaited<ReturnType<typeof startService>>;

const showsText = (phone: Phone, text: string) =>
  getTopScreen(phone).some(({ props }) => props.text === text);

async function runScenario(phone: Phone, { control }: Service) {
  const main = phone.startApp(await getRootComponent('MAIN'));
  await waitFor('the welcome screen', () => showsText(phone, 'Howdy, stranger!'));
  await openScreens(phone);

  // Android opens links to the service in the app, but the terms must open in the browser.
  phone.report.currentStep = 'Opening the terms';
  phone.load('core/navigation/service').navigate('SignupPasswordScreen');
  await press(phone, 'Terms of Service');
  await waitFor('the terms to open in the browser', () =>
    phone.opened.some((address) => address.endsWith('/terms')),
  );
  phone.load('core/navigation/service').goBack();

  phone.report.currentStep = 'Signing in';
  await press(phone, 'Log in');
  await waitFor('the dashboard', () => showsText(phone, 'Recents'));

  phone.report.currentStep = 'Sharing from another app';
  const share = phone.startApp(await getRootComponent('SEND'));
  await waitFor('the boards on the share screen', () =>
    ['Select a corkel', 'Volcanoes'].every((text) => showsText(phone, text)),
  );

  // The app itself must keep working while the share screen is open.
  phone.views.bringToFront(main);
  await openScreens(phone);
  phone.report.currentStep = 'Visiting a board';
  await visitBoard(phone);
  phone.report.currentStep = 'Sharing from another app';
  phone.views.bringToFront(share);
  await press(phone, 'Volcanoes');
  await waitFor('the dashboard', () => showsText(phone, 'Recents'));
  if (!control.log.some(({ path }) => path === '/api/5/wishes')) {
    phone.report.add('The share screen closed without publishing a post');
  }

  await phone.callPlatformFunctions();
}

void command(async () => {
  const build = process.argv[2] ?? buildAndroidApp();
  writeNativeProject();
  const { exp: app } = getConfig(root);
  const service = await startService({ port: 0 });
  const phone = startPhone({
    build,
    service: service.address,
    natives: readNatives(),
    app,
    fonts: fonts.map(({ family }) => family),
    window: { width: 390, height: 844 },
  });
  const { report } = phone;
  await runScenario(phone, service).catch((error) => report.addError(error));

  for (const [problem, doing] of report.problems) console.error(`\n${doing}: ${problem}`);
  if (report.problems.size > 0) throw new CommandFailed('The app would fail on a phone.');
  process.exit(); // the app's timers would keep the process running
});
