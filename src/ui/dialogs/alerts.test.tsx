/*
 * Tests alerts as their callers see them: which alert stays on screen after a replacement, a
 * double tap or a slow action, and when `onDismiss` is called. All tests share one alert module,
 * but its container is mounted again before each of them. The container has to come first, because
 * an alert shown without one is dismissed at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Modal, View } from 'react-native';
import type { AlertButton } from './BaseDialog';
import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

/**
 * Advancing the timers asynchronously also lets promises settle in between, and `act` applies the
 * resulting state updates.
 */
async function wait(milliseconds: number) {
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}

/**
 * Shows an alert with a single button and gives it time to open. The title of that button is what
 * `answer` searches for, so don't override it through `button`.
 */
async function showAlert(title: string, button?: Partial<AlertButton>) {
  const onDismiss = jest.fn();
  const buttons = [{ title: `Answer ${title}`, ...button }];
  const alert = await act(async () => AlertModule.showAlert({ title, buttons, onDismiss }));
  await wait(1000);
  return { ...alert, onDismiss };
}
const answer = (title: string) => fireEvent.press(screen.getByText(`Answer ${title}`));
const goBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <View>
      <AlertDialogContainer />
    </View>,
  );
});
afterEach(() => jest.useRealTimers());

it.each([
  ['immediately', 0],
  ['while the first alert is closing', 150],
])('keeps a second alert open if a button of the first one shows it %s', async (_, delay) => {
  // With a delay of 0, the second alert replaces the first inside the press handler; with 150, it
  // does so from a timer. When the first one then finishes closing, it must not remove its
  // successor from the slot.
  const showSecond = () => void AlertModule.showAlert({ title: 'Second', buttons: [] });
  await showAlert('First', {
    onPress: () => (delay ? setTimeout(showSecond, delay) : showSecond()),
  });

  answer('First');
  await wait(2000);

  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeOnTheScreen();
});

it('shows an alert that a child opens in its first effect', async () => {
  const Screen = () => {
    // React runs a child's effects before those of its parent, so this call comes before the
    // container's own effects. The slot must already have a subscriber by then, or it would only
    // call `onDismiss`.
    useEffect(() => void AlertModule.showAlert({ title: 'First words', buttons: [] }), []);
    return null;
  };
  // Unmount the container from `beforeEach`, because only one may render the module's slots.
  screen.unmount();
  render(
    <View>
      <AlertDialogContainer>
        <Screen />
      </AlertDialogContainer>
    </View>,
  );
  await wait(1000);
  expect(screen.getByText('First words')).toBeOnTheScreen();
});

it('ignores the second tap of a double tap on a button', async () => {
  const onPress = jest.fn();
  await showAlert('Question', { onPress });
  answer('Question');
  // No time passes between the two presses, so the button is still on screen for the second one.
  answer('Question');
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('a slow action closes only its own alert', async () => {
  let dismissFirst = () => {};
  await showAlert('First', {
    disableDismissDialogOnPress: true,
    onPress: ({ setLoading, dismissDialog }) => {
      setLoading(true);
      // Keep the function so that it can be called after the second alert has taken over.
      dismissFirst = dismissDialog;
    },
  });
  answer('First');
  await showAlert('Second');

  act(() => dismissFirst());
  await wait(2000);
  // This throws if the late call has closed the second alert, because its button can't be found
  // then.
  answer('Second');
  await wait(2000);

  expect(screen.queryByText('Second')).toBeNull();
});

it.each<[string, (alert: { hideAlert: () => void }) => unknown, dismissals: number]>([
  ['a button', () => answer('Question'), 0],
  ['the back button', goBack, 1],
  ['the backdrop', () => fireEvent.press(screen.getByLabelText('Dismiss modal')), 1],
  ['the code that opened it', ({ hideAlert }) => act(hideAlert), 1],
  ['another alert', () => showAlert('Other'), 1],
  ['unmounting its container', () => screen.rerender(<View />), 1],
])('calls onDismiss unless a button was pressed: closed by %s', async (_, close, dismissals) => {
  const alert = await showAlert('Question');

  await close(alert);
  await wait(1000);

  // Each case counts calls on the first alert's own mock, so in the case of another alert, the
  // newcomer's `onDismiss` doesn't matter.
  expect(alert.onDismiss).toHaveBeenCalledTimes(dismissals);
  expect(screen.queryByText('Question')).toBeNull();
});
