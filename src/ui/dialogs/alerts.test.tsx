import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Modal, View } from 'react-native';
import type { AlertButton } from './BaseDialog';
import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

async function pass(milliseconds: number) {
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}

async function showAlert(title: string, button?: Partial<AlertButton>) {
  const onDismiss = jest.fn();
  const buttons = [{ title: `Answer ${title}`, ...button }];
  const alert = await act(async () => AlertModule.showAlert({ title, buttons, onDismiss }));
  await pass(1000);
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
  ['at once', 0],
  ['while the first one closes', 150],
])('an alert that an answer leads to %s stays', async (_, delay) => {
  const showSecond = () => void AlertModule.showAlert({ title: 'Second', buttons: [] });
  await showAlert('First', {
    onPress: () => (delay ? setTimeout(showSecond, delay) : showSecond()),
  });

  answer('First');
  await pass(2000);

  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeOnTheScreen();
});

it('a view that has something to say as soon as it is there is heard', async () => {
  const Screen = () => {
    useEffect(() => void AlertModule.showAlert({ title: 'First words', buttons: [] }), []);
    return null;
  };
  screen.unmount();
  render(
    <View>
      <AlertDialogContainer>
        <Screen />
      </AlertDialogContainer>
    </View>,
  );
  await pass(1000);
  expect(screen.getByText('First words')).toBeOnTheScreen();
});

it('a double tap answers once', async () => {
  const onPress = jest.fn();
  await showAlert('Question', { onPress });
  answer('Question');
  answer('Question');
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('an answer that takes its time closes its own alert only', async () => {
  let dismissFirst = () => {};
  await showAlert('First', {
    disableDismissDialogOnPress: true,
    onPress: ({ setLoading, dismissDialog }) => {
      setLoading(true);
      dismissFirst = dismissDialog;
    },
  });
  answer('First');
  await showAlert('Second');

  act(() => dismissFirst());
  await pass(2000);
  answer('Second');
  await pass(2000);

  expect(screen.queryByText('Second')).toBeNull();
});

it.each<[string, (alert: { hideAlert: () => void }) => unknown, dismissals: number]>([
  ['a button', () => answer('Question'), 0],
  ['the back button', goBack, 1],
  ['the backdrop', () => fireEvent.press(screen.getByLabelText('Dismiss modal')), 1],
  ['the code that opened it', ({ hideAlert }) => act(hideAlert), 1],
  ['another alert', () => showAlert('Other'), 1],
  ['its window', () => screen.rerender(<View />), 1],
])('whoever waits for an answer hears when %s ends the alert', async (_, end, dismissals) => {
  const alert = await showAlert('Question');

  await end(alert);
  await pass(1000);

  expect(alert.onDismiss).toHaveBeenCalledTimes(dismissals);
  expect(screen.queryByText('Question')).toBeNull();
});
