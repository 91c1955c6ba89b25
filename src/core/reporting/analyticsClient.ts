import { onAppStateChange } from '@/platform/appState';
import { configuration } from '@/platform/configuration';
import { fetchAndRead } from '../connection/fetchAndRead';

type Event =
  | { type: 'identify'; userId: string; traits: Record<string, unknown> }
  | { type: 'track'; name: string; properties: Record<string, unknown> }
  | { type: 'screen'; name: string }
  | { type: 'reset' };

const queue: string[] = [];
let isStarted = false;
let isAppActive = true;
let currentUserId: string | undefined;
let delivery: Promise<void> | undefined;

/**
 * Sends analytics events one at a time. If an event can't be sent, it stays in the queue and is sent again before the
 * next one.
 */
export const analyticsClient = {
  start(): void {
    if (!configuration.analyticsUrl) throw new Error('No analytics URL is configured');
    isStarted = true;
    trackAppState('active');
    onAppStateChange(trackAppState);
  },
  identify(userId: string, traits: Record<string, unknown>): Promise<void> {
    currentUserId = userId;
    return send({ type: 'identify', userId, traits });
  },
  track: (name: string, properties: Record<string, unknown>) =>
    send({ type: 'track', name, properties }),
  screen: (name: string) => send({ type: 'screen', name }),
  reset(): Promise<void> {
    const sent = send({ type: 'reset' });
    currentUserId = undefined;
    return sent;
  },
};

function trackAppState(state: string) {
  if (state !== 'active' && state !== 'background') return;
  isAppActive = state === 'active';
  const name = isAppActive ? 'Application Opened' : 'Application Backgrounded';
  // Ignore a failure, because the event stays in the queue and is sent again before the next one.
  send({ type: 'track', name, properties: {} }).catch(() => {});
}

async function send(event: Event): Promise<void> {
  if (!isStarted) return;
  const timestamp = new Date().toISOString();
  const { analyticsKey: writeKey } = configuration;
  queue.push(JSON.stringify({ writeKey, userId: currentUserId, ...event, timestamp }));
  delivery ??= deliver();
  await delivery;
}

async function deliver() {
  try {
    // Preparing a request takes time, so let the app first finish the work that the user is waiting for. Skip this in
    // the background, where timers don't run.
    if (isAppActive) await new Promise((resolve) => setTimeout(resolve));
    while (queue.length > 0) {
      // Accept any response, because an event that was rejected once would be rejected again.
      const request = {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: queue[0],
      };
      await fetchAndRead(configuration.analyticsUrl, request, () => {});
      queue.shift();
    }
  } finally {
    delivery = undefined;
  }
}
