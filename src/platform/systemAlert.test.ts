import { Alert, AppState, type AppStateStatus, type AlertButton } from 'react-native';
import { showSystemAlert } from './systemAlert';

let mockTakesAlerts = false;
jest.mock('./shareExtension', () => ({ takesAlerts: () => mockTakesAlerts }));

const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
const shown = () => alert.mock.calls.map(([title]) => title);
const pressButton = () => (alert.mock.lastCall![2] as AlertButton[])[0]!.onPress!();
const turn = () => new Promise(setImmediate);

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener as never);
  return { remove: () => listeners.delete(listener as never) } as never;
});

async function bringToFront(screen: 'app' | 'share' | 'another app') {
  mockTakesAlerts = screen === 'share';
  AppState.currentState = screen === 'another app' ? 'background' : 'active';
  for (const listener of [...listeners]) listener(AppState.currentState);
  await turn();
}

beforeEach(() => bringToFront('app'));
afterEach(() => {
  for (const [, , , options] of alert.mock.calls) options!.onDismiss!();
  alert.mockClear();
});

it('shows alerts one after the other, and none while the app lies in the background', async () => {
  const answers: string[] = [];
  const ask = (title: string) =>
    showSystemAlert(title, '', [{ text: 'Yes', onPress: () => answers.push(title) }]);
  await bringToFront('another app');

  ask('first');
  ask('second');
  await turn();
  expect(shown()).toEqual([]);

  await bringToFront('app');
  pressButton();
  await turn();
  // The system takes one away with the screen that it lies on, although it could not be dismissed.
  alert.mock.lastCall![3]!.onDismiss!();
  ask('third');
  await turn();
  expect(shown()).toEqual(['first', 'second', 'third']);
  expect(answers).toEqual(['first']);
});

it('shows those of a share although the main app has left one open, whose next one waits there', async () => {
  showSystemAlert('left open');
  showSystemAlert('next of the app');
  await turn();

  await bringToFront('share');
  showSystemAlert('of the share');
  await turn();
  expect(shown()).toEqual(['left open', 'of the share']);

  // The main screen goes, and its alert with it.
  alert.mock.calls[0]![3]!.onDismiss!();
  await turn();
  expect(shown()).toHaveLength(2);
  await bringToFront('app');
  expect(shown().at(-1)).toBe('next of the app');
});

it('asks again for one that the system has lost as its screen went into the background', async () => {
  const answers: string[] = [];
  const answer = (text: string) => ({ text, onPress: () => answers.push(text) });
  showSystemAlert('lost', '', [answer('Yes')], { onDismiss: () => answers.push('dismissed') });
  showSystemAlert('next');
  await turn();

  await bringToFront('another app');
  await bringToFront('share');
  expect(shown()).toEqual(['lost']);
  await bringToFront('app');
  expect(shown()).toEqual(['lost', 'lost']);

  // Had the first been there, it would now make room for the second.
  alert.mock.calls[0]![3]!.onDismiss!();
  await turn();
  expect(shown()).toHaveLength(2);
  pressButton();
  await turn();
  expect(answers).toEqual(['Yes']);
  expect(shown().at(-1)).toBe('next');
  pressButton();

  await bringToFront('another app');
  await bringToFront('app');
  expect(shown()).toHaveLength(3);
});
