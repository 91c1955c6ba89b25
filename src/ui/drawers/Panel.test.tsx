import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Panel, getPanelLayout } from './Panel';

it.each([
  ['fromStart', false, 'left'],
  ['fromStart', true, 'right'],
  ['fromEnd', false, 'right'],
  ['fromEnd', true, 'left'],
] as const)('%s (right to left: %s) slides in from the %s', (direction, rtl, side) => {
  const { position, hiddenOffset } = getPanelLayout(direction, rtl, { width: 480, height: 820 });
  expect(position).toEqual({ [side]: 0, width: 480 });
  expect(Math.sign(hiddenOffset)).toBe(side === 'left' ? -1 : 1);
});

it('stays open when shown again during the slide-out, and calls onDismiss once per close', async () => {
  jest.useFakeTimers();
  const onDismiss = jest.fn();
  const panel = (visible: boolean) => (
    <Panel visible={visible} onRequestClose={() => {}} onDismiss={onDismiss}>
      <Text>Settings</Text>
    </Panel>
  );
  async function show(visible: boolean, time: number) {
    screen.rerender(panel(visible));
    await act(() => jest.advanceTimersByTimeAsync(time));
  }

  render(panel(false));
  expect([screen.queryByText('Settings'), onDismiss.mock.calls.length]).toEqual([null, 0]);

  await show(true, 500);
  await show(false, 150);
  await show(true, 500);
  expect(screen.getByText('Settings')).toBeOnTheScreen();
  expect(onDismiss).toHaveBeenCalledTimes(1);

  await show(false, 500);
  expect(screen.queryByText('Settings')).toBeNull();
  expect(onDismiss).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
