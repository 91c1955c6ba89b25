import { fetchAndRead } from './connection/fetchAndRead';
import { Settings } from './Settings';
import { waitForNavigation, showModal } from './navigation/service';
import { setServerStatus } from './store/appActions';
import { getStore } from './store/store';

type Reply = { status?: number };

const initialRetryWait = 5_000;
const maxWaitToDouble = 30_000;

let retryWait = initialRetryWait;
let wasOfflineScreenShown = false;
// Set until the outage is over, even after the timer has fired. Otherwise, another failed request would start a second
// series of checks.
let retryTimer: ReturnType<typeof setTimeout> | undefined;

export const checkServerStatus = (): Promise<Response> =>
  fetchAndRead(`${Settings.FULL_HOST}/api/ping`, { method: 'HEAD' }, (reply) => reply);

export const isServerNowOnline = (status?: number) =>
  status !== undefined && status >= 200 && status < 300;

export const isServerSideError = (status?: number) =>
  status !== undefined && status >= 500 && status < 600;

/**
 * Checks whether the service is online and saves the result in the store. During an outage, shows the offline screen
 * and repeats the check until the service is back.
 */
export async function startServerHealthCheck(): Promise<void> {
  let reply: Response;
  try {
    reply = await checkServerStatus();
  } catch {
    // The device may be offline, so a check without a response doesn't start an outage. But during an outage, keep
    // checking, because only a successful check ends it.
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

/** Call this with the response to any request. After a server error, it checks whether there is an outage. */
export function checkServerHealth(reply?: Reply | null): void {
  if (retryTimer === undefined && isServerSideError(reply?.status)) void startServerHealthCheck();
}
