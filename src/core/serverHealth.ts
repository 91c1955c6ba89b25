import { exchange } from './connection/exchange';
import { Settings } from './Settings';
import { waitForNavigation, showModal } from './navigation/service';
import { setServerStatus } from './store/appActions';
import { getStore } from './store/store';

type Reply = { status?: number };

const initialRetryWait = 5_000;
const maxWaitToDouble = 30_000;

let retryWait = initialRetryWait;
let wasOfflineScreenShown = false;
// Stays set until the service is online again, even after the timer has fired. Otherwise, another failed request would
// start a second series of checks during the same outage.
let retryTimer: ReturnType<typeof setTimeout> | undefined;

export const checkServerStatus = (): Promise<Response> =>
  exchange(`${Settings.FULL_HOST}/api/ping`, { method: 'HEAD' }, (reply) => reply);

export const isServerNowOnline = (status?: number) =>
  status !== undefined && status >= 200 && status < 300;

export const isServerSideError = (status?: number) =>
  status !== undefined && status >= 500 && status < 600;

/** Checks whether the service is online and saves the result in the store. During an outage, keeps checking. */
export async function startServerHealthCheck(): Promise<void> {
  let reply: Response;
  try {
    reply = await checkServerStatus();
  } catch {
    // A failed request doesn't mean that there is an outage, because the device may be offline. But keep checking during
    // an outage, because only a successful check ends it.
    if (retryTimer !== undefined) scheduleNextCheck();
    return;
  }
  getStore().dispatch(setServerStatus({ serverStatus: reply.status }));

  if (isServerNowOnline(reply.status)) {
    clearTimeout(retryTimer);
    retryTimer = undefined;
    wasOfflineScreenShown = false;
    retryWait = initialRetryWait;
    return;
  }
  if (!wasOfflineScreenShown) {
    wasOfflineScreenShown = true;
    void waitForNavigation().then(() =>
      showModal('OfflineScreen', { servicesStatus: reply.status }),
    );
  }
  scheduleNextCheck();
}

function scheduleNextCheck() {
  clearTimeout(retryTimer);
  retryTimer = setTimeout(startServerHealthCheck, retryWait);
  if (retryWait <= maxWaitToDouble) retryWait *= 2;
}

/** Checks the service if another request's response is a server error. */
export function checkServerHealth(reply?: Reply | null): void {
  if (retryTimer === undefined && isServerSideError(reply?.status)) void startServerHealthCheck();
}
