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
  ['goes with a tap', true, 1000, 1],
  ['stays at the second tap of somebody who pressed a button twice', true, 999, 0],
  ['stays when nothing may interrupt it', false, 5000, 0],
])('the busy overlay %s', (_, shouldCloseOnPress, wait, closings) => {
  const close = jest.fn();
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  render(<LoadingSpinnerOverlay close={close} shouldCloseOnPress={shouldCloseOnPress} />);
  now.mockReturnValue(wait);
  fireEvent.press(screen.getByLabelText('loading.spinner'));
  now.mockRestore();
  expect(close).toHaveBeenCalledTimes(closings);
  expect(screen.queryAllByLabelText('loading.spinner')).toHaveLength(1 - closings);
});

it('the offline notice follows the network, and looks again when the app comes back', async () => {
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
  ['for want of a network comes by itself with it', undefined, 1],
  ['that the service refused waits for its reader', 'No such corkel', 0],
])('a page %s', (_, reason, tries) => {
  const onTryAgain = jest.fn();
  render(<LoadFailure reason={reason} onTryAgain={onTryAgain} />);
  const report = jest.mocked(onReachabilityChange).mock.calls[0]![0];
  act(() => report(true));
  expect(onTryAgain).not.toHaveBeenCalled();
  for (const isConnected of [false, null, true]) act(() => report(isConnected));
  expect(onTryAgain).toHaveBeenCalledTimes(tries);
});
