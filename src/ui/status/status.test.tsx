import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange, readReachability } from '@/platform/reachability';
import { LoadFailure } from './LoadFailure';
import { LoadingSpinnerOverlay } from './LoadingSpinnerOverlay';
import { OfflineIndicator } from './OfflineIndicator';

jest.mock('@/platform/appState', () => ({ onAppStateChange: jest.fn(() => () => {}) }));
jest.mock('@/platform/reachability', () => ({
  onReachabilityChange: jest.fn(() => () => {}),
  readReachability: jest.fn(),
}));

beforeEach(() => jest.mocked(onReachabilityChange).mockClear());

it.each([
  ['closes when the user taps it', true, 1000, 1],
  ['ignores the second tap of a double tap on a button', true, 999, 0],
  ['stays open if the user may not close it', false, 5000, 0],
])('the loading overlay %s', (_, shouldCloseOnPress, wait, closings) => {
  const close = jest.fn();
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  render(<LoadingSpinnerOverlay close={close} shouldCloseOnPress={shouldCloseOnPress} />);
  now.mockReturnValue(wait);
  fireEvent.press(screen.getByLabelText('loading.spinner'));
  now.mockRestore();
  expect(close).toHaveBeenCalledTimes(closings);
  expect(screen.queryAllByLabelText('loading.spinner')).toHaveLength(1 - closings);
});

it('shows the offline notice while offline, and checks the connection when the app returns to the front', async () => {
  render(<OfflineIndicator />);
  const notice = () => screen.queryByText(/You are offline/);
  expect(notice()).toBeNull();

  const report = jest.mocked(onReachabilityChange).mock.calls[0]![0];
  act(() => report(false));
  expect(notice()).toBeOnTheScreen();

  jest.mocked(readReachability).mockResolvedValue(true);
  const changeAppState = jest.mocked(onAppStateChange).mock.calls[0]![0];
  await act(async () => changeAppState('active'));
  expect(notice()).toBeNull();
});

it.each([
  ['retries a failed load', undefined, 1],
  ['does not retry a request that the service refused', 'No such corkel', 0],
])('when the device is online again, the error view %s', (_, reason, tries) => {
  const onTryAgain = jest.fn();
  render(<LoadFailure reason={reason} onTryAgain={onTryAgain} />);
  const report = jest.mocked(onReachabilityChange).mock.calls[0]![0];
  act(() => report(true));
  expect(onTryAgain).not.toHaveBeenCalled();
  for (const isConnected of [false, null, true]) act(() => report(isConnected));
  expect(onTryAgain).toHaveBeenCalledTimes(tries);
});
