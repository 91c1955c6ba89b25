import { call, put, takeEvery } from 'redux-saga/effects';
import { AppVersion } from './AppVersion';
import { navigate, waitForNavigation } from './navigation/service';
import { RequestClass } from './requests/RequestClass';
import { Settings } from './Settings';
import { setUpdateAvailable } from './store/appActions';
import { withErrorLogging } from './store/withErrorLogging';

export const CHECK_FOR_UPDATES = 'CHECK_FOR_UPDATES';

const minCheckInterval = 3_600_000;
let lastCheck = 0;

export function* watchUpdateSaga() {
  yield takeEvery(CHECK_FOR_UPDATES, withErrorLogging(checkForUpdates));
}

function* checkForUpdates() {
  if (Date.now() - lastCheck < minCheckInterval) return;
  // Set this before the request so that failed checks count too.
  lastCheck = Date.now();

  const status: unknown = yield call(fetchVersionStatus);
  if (status === 'deprecated') void waitForNavigation().then(() => navigate('OutdatedScreen'));
  const updateAvailable = status === 'outdated' || status === 'deprecated';
  yield put(setUpdateAvailable({ updateAvailable }));
}

async function fetchVersionStatus(): Promise<unknown> {
  const version = AppVersion.current.major;
  const system = encodeURIComponent(Settings.OS_NAME);
  const systemVersion = encodeURIComponent(Settings.OS_VERSION);
  const query = `version=${version}&os_name=${system}&os_version=${systemVersion}`;
  try {
    const { status } = await RequestClass.get(
      `${Settings.FULL_HOST}/mobile-app/version-status?${query}`,
    );
    return status;
  } catch {
    // If the request fails, treat the app as up to date so that users can still open their boards.
    return undefined;
  }
}
