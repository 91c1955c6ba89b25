import { onAppStateChange } from '@/platform/appState';
import { configuration } from '@/platform/configuration';

type Event =
  | { type: 'identify'; userId: string; traits: Record<string, unknown> }
  | { type: 'track'; name: string; properties: Record<string, unknown> }
  | { type: 'screen'; name: string }
  | { type: 'reset' };

const waiting: string[] = [];
let isStarted = false;
let isAppInFront = true;
let currentUserId: string | undefined;
let delivery: Promise<void> | undefined;

/**
 * Sends what people do with the app, one event after the other. What could not be sent goes out
 * before the next event.
 */
export const analyticsClient = {
  start(): void {
    if (!configuration.analyticsUrl) throw new Error('No address is configured');
    isStarted = true;
    tellLifeCycle('active');
    onAppStateChange(tellLifeCycle);
  },
  identify(userId: string, traits: Record<string, unknown>): Promise<void> {
    currentUserId = userId;
    return send({ type: 'identify', userId, traits });
  },
  track: (name: string, properties: Record<string, unknown>) =>
    send({ type: 'track', name, properties }),
  screen: (name: string) => send({ type: 'screen', name }),
  reset(): Promise<void> {
    const told = send({ type: 'reset' });
    currentUserId = undefined;
    return told;
  },
};

function tellLifeCycle(state: string) {
  if (state !== 'active' && state !== 'background') return;
  isAppInFront = state === 'active';
  const name = isAppInFront ? 'Application Opened' : 'Application Backgrounded';
  // Nobody waits for this one, and it is sent again with the next.
  send({ type: 'track', name, properties: {} }).catch(() => {});
}

async function send(event: Event): Promise<void> {
  if (!isStarted) return;
  const timestamp = new Date().toISOString();
  const { analyticsKey: writeKey } = configuration;
  waiting.push(JSON.stringify({ writeKey, userId: currentUserId, ...event, timestamp }));
  delivery ??= deliver();
  await delivery;
}

async function deliver() {
  try {
    // A request takes its time to set up: first comes what the person is waiting for. Behind other apps nobody waits, and
    // no timer runs.
    if (isAppInFront) await new Promise((resolve) => setTimeout(resolve));
    while (waiting.length > 0) {
      // Any answer will do: an event that was refused once would be refused again.
      await fetch(configuration.analyticsUrl, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: waiting[0],
      });
      waiting.shift();
    }
  } finally {
    delivery = undefined;
  }
}
