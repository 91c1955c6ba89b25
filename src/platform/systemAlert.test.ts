import { Alert, AppState, type AppStateStatus, type AlertButton } from 'react-native';
import { showSystemAlert } from './systemAlert';

let mockTakesAlerts = false;
jest.mock('./shareExtension', () => ({ doAlertsCoverShareScreen: () => mockTakesAlerts }));

const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
const shown = () => alert.mock.calls.map(([title]) => title);
const pressButton = () => (alert.mock.lastCall![2] as AlertButton[])[0]!.onPress!();
const flushPromises = () => new Promise(setImmediate);

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener as never);
  return { remove: () => listeners.delete(listener as never) } as never;
});

async function bringToFront(screen: 'app' | 'share' | 'another app') {
  mockTakesAlerts = screen === 'share';
  AppState.currentState = screen === 'another app' ? 'background' : 'active';
  for (const listener of [...listeners]) listener(AppState.currentState);
  await flushPromises();
}

beforeEach(() => bringToFront('app'));
afterEach(() => {
  for (const [, , , options] of alert.mock.calls) options!.onDismiss!();
  alert.mockClear();
});

it('shows alerts one after another, and none while the app is in the background', async () => {
  const answers: string[] = [];
  const ask = (title: string) =>
    showSystemAlert(title, '', [{ text: 'Yes', onPress: () => answers.push(title) }]);
  await bringToFront('another app');

  ask('first');
  ask('second');
  await flushPromises();
  expect(shown()).toEqual([]);

  await bringToFront('app');
  pressButton();
  await flushPromises();
  // The system closes an alert together with its screen, even if the user can't dismiss the alert.
  alert.mock.lastCall![3]!.onDismiss!();
  ask('third');
  await flushPromises();
  expect(shown()).toEqual(['first', 'second', 'third']);
  expect(answers).toEqual(['first']);
});

it('queues the alerts of the main app and of the share screen separately', async () => {
  showSystemAlert('left open');
  showSystemAlert('next of the app');
  await flushPromises();

  await bringToFront('share');
  showSystemAlert('of the share');
  await flushPromises();
  expect(shown()).toEqual(['left open', 'of the share']);

  // The main screen closes, and its alert with it.
  alert.mock.calls[0]![3]!.onDismiss!();
  await flushPromises();
  expect(shown()).toHaveLength(2);
  await bringToFront('app');
  expect(shown().at(-1)).toBe('next of the app');
});

it('shows an alert again if the system dropped it when its screen went to the background', async () => {
  const answers: string[] = [];
  const answer = (text: string) => ({ text, onPress: () => answers.push(text) });
  showSystemAlert('lost', '', [answer('Yes')], { onDismiss: () => answers.push('dismissed') });
  showSystemAlert('next');
  await flushPromises();

  await bringToFront('another app');
  await bringToFront('share');
  expect(shown()).toEqual(['lost']);
  await bringToFront('app');
  expect(shown()).toEqual(['lost', 'lost']);

  // If the first alert is still open, the new one replaces it. This must not count as the user's answer.
  alert.mock.calls[0]![3]!.onDismiss!();
  await flushPromises();
  expect(shown()).toHaveLength(2);
  pressButton();
  await flushPromises();
  expect(answers).toEqual(['Yes']);
  expect(shown().at(-1)).toBe('next');
  pressButton();

  await bringToFront('another app');
  await bringToFront('app');
  expect(shown()).toHaveLength(3);
});
