// Compares the speed of Corkel with simpler apps, and large boards with small ones:
//   npm run bench                runs in the browser
//   npm run bench -- --android   also prints the size of the Android app, which takes another minute
// The results are ratios, because these are similar on all machines. This is only a report, so slow results don't fail.
import { startService } from '../../service/service';
import { exportApp } from '../build.mjs';
import { findChromium } from '../chromium.mjs';
import { command } from '../tools.mjs';
import { reportActivity } from './activity';
import { reportAndroidSize } from './android';
import { reportBoards } from './boards';
import { reportComments, contributors, boardsWithContributors } from './comments';
import { largeBoards } from './largeBoards';
import { reportNativeBoards } from './nativeBoards';
import { reportParsing } from './parsing';
import { reportRows } from './rows';
import { reportSettings } from './settings';
import { reportStart } from './start';
import { reportUploadSpeed } from './upload';

const serveComparisonApp = (name: 'emptyApp' | 'bareHome') =>
  startService({
    app: exportApp('web', {
      env: { EXPO_PUBLIC_YARDSTICK: name },
      folder: `bench/${name}`,
      project: 'scripts/bench/yardstick',
    }),
    port: 0,
  });

void command(async () => {
  // An empty path selects Playwright's own browser.
  process.env.CHROMIUM = findChromium() ?? '';
  // Make a development build, because only those can connect to the stand-in service.
  const env = { EXPO_PUBLIC_GATEWAY: 'origin' };
  const corkel = await startService({
    app: exportApp('web', { env, folder: 'bench/web' }),
    port: 0,
    boards: [...largeBoards, ...boardsWithContributors],
    users: contributors,
  });
  const emptyApp = await serveComparisonApp('emptyApp');
  const bareHome = await serveComparisonApp('bareHome');

  try {
    await reportStart({
      corkel: corkel.address,
      emptyApp: emptyApp.address,
      bareHome: bareHome.address,
    });
    if (process.argv.includes('--android')) {
      reportAndroidSize(exportApp('android', { folder: 'bench/android' }));
    }
    reportParsing();
    await reportBoards(corkel.address);
    await reportNativeBoards(corkel);
    await reportActivity(corkel.address);
    await reportSettings(corkel.address);
    await reportComments(corkel.address);
    await reportRows(corkel.address);
    await reportUploadSpeed(corkel.address);
  } finally {
    await Promise.all([corkel, emptyApp, bareHome].map((service) => service.close()));
  }
});
