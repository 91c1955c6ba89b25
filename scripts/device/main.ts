// Proves the Android app without a phone: starts its script in a host that plays one, signs in, opens every screen, and
// uses all that a device gives. Fails on whatever would go wrong there.
//   npm run device               the present app; VERBOSE=1 shows its log
//   npm run device -- FOLDER     another Android export
import { getConfig } from 'expo/config';
import { startService } from '../../service/service';
import { buildAndroidApp } from '../build.mjs';
import { command, CommandFailed, root } from '../tools.mjs';
import { embeddedFonts } from './embeddedFonts';
import { rootComponentFor, writeNativeProject } from './natives/nativeProject';
import { readNatives } from './natives/readNatives';
import { openScreens } from './openScreens';
import { frontScreen, press, waitFor } from './person';
import { type Phone, startPhone } from './phone';
import { visitBoard } from './visitBoard';

type Service = Awaited<ReturnType<typeof startService>>;

const showsText = (phone: Phone, text: string) =>
  frontScreen(phone).some(({ props }) => props.text === text);

async function useApp(phone: Phone, { control }: Service) {
  const main = phone.startApp(await rootComponentFor('MAIN'));
  await waitFor('welcome', () => showsText(phone, 'Howdy, stranger!'));
  await openScreens(phone);

  // The phone has verified that the service's links belong to the app, and still shows these in the browser.
  phone.report.doing = 'Opening the terms';
  phone.load('core/navigation/service').navigate('SignupPasswordScreen');
  await press(phone, 'Terms of Service');
  await waitFor('browser', () => phone.opened.some((address) => address.endsWith('/terms')));
  phone.load('core/navigation/service').goBack();

  phone.report.doing = 'Signing in';
  await press(phone, 'Log in');
  await waitFor('home', () => showsText(phone, 'Recents'));

  phone.report.doing = 'Sharing from another app';
  const share = phone.startApp(await rootComponentFor('SEND'));
  await waitFor('boards to share to', () =>
    ['Select a corkel', 'Volcanoes'].every((text) => showsText(phone, text)),
  );

  // The app goes on as before, beside the share and after it.
  phone.views.bringToFront(main);
  await openScreens(phone);
  phone.report.doing = 'Visiting a board';
  await visitBoard(phone);
  phone.report.doing = 'Sharing from another app';
  phone.views.bringToFront(share);
  await press(phone, 'Volcanoes');
  await waitFor('home', () => showsText(phone, 'Recents'));
  if (!control.log.some(({ path }) => path === '/api/5/wishes')) {
    phone.report.add('The share screen closes without a post');
  }

  await phone.usePlatform();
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
    fonts: embeddedFonts(app),
    window: { width: 390, height: 844 },
  });
  const { report } = phone;
  await useApp(phone, service).catch((error) => report.thrown(error));

  for (const [problem, doing] of report.problems) console.error(`\n${doing}: ${problem}`);
  if (report.problems.size > 0) throw new CommandFailed('The app would fail on a phone.');
  process.exit(); // the app's timers run on
});
