import { exchange } from './connection/exchange';
import { Settings } from './Settings';
import { navigationReady, showModal } from './navigation/service';
import { setServerStatus } from './store/appActions';
import { getStore } from './store/store';

type Reply = { status?: number };

const firstWait = 5_000;
const longestWaitToDouble = 30_000;

let retryWait = firstWait;
let wasScreenShown = false;
// Stays set after it fired, until the service is online again: one outage has one row of retries.
let retryTimer: ReturnType<typeof setTimeout> | undefined;

export const checkServerStatus = (): Promise<Response> =>
  exchange(`${Settings.FULL_HOST}/api/ping`, { method: 'HEAD' }, (reply) => reply);

export const isServerNowOnline = (status?: number) =>
  status !== undefined && status >= 200 && status < 300;

export const isServerSideError = (status?: number) =>
  status !== undefined && status >= 500 && status < 600;

/** Asks the service whether it is up, tells the store, and goes on asking while it is not. */
export async function startServerHealthCheck(): Promise<void> {
  let reply: Response;
  try {
    reply = await checkServerStatus();
  } catch {
    // No answer at all says nothing about the service: the offline notice watches the network. But an outage ends
    // only with a ping that is answered.
    if (retryTimer !== undefined) askAgainLater();
    return;
  }
  getStore().dispatch(setServerStatus({ serverStatus: reply.status }));

  if (isServerNowOnline(reply.status)) {
    clearTimeout(retryTimer);
    retryTimer = undefined;
    wasScreenShown = false;
    retryWait = firstWait;
    return;
  }
  if (!wasScreenShown) {
    wasScreenShown = true;
    void navigationReady().then(() => showModal('OfflineScreen', { servicesStatus: reply.status }));
  }
  askAgainLater();
}

function askAgainLater() {
  clearTimeout(retryTimer);
  retryTimer = setTimeout(startServerHealthCheck, retryWait);
  if (retryWait <= longestWaitToDouble) retryWait *= 2;
}

/** Called with replies that other requests got: a server error is a reason to look. */
export function checkServerHealth(reply?: Reply | null): void {
  if (retryTimer === undefined && isServerSideError(reply?.status)) void startServerHealthCheck();
}
