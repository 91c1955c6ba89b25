import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { ContextType } from 'react';
import { KeepAwake } from './KeepAwake';

jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: jest.fn(async () => {}),
  deactivateKeepAwake: jest.fn(async () => {}),
}));

it('lets the display turn off while another screen covers this one', async () => {
  let isOn = false;
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async () => void (isOn = true));
  jest.mocked(deactivateKeepAwake).mockImplementation(async () => void (isOn = false));
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => (
      listeners.add(listener),
      () => listeners.delete(listener)
    ),
  } as unknown as ContextType<typeof NavigationContext>;
  render(
    <NavigationContext value={navigation}>
      <KeepAwake />
    </NavigationContext>,
  );

  const states = [isOn];
  for (isFocused of [false, true]) {
    await act(async () => listeners.forEach((listener) => listener()));
    states.push(isOn);
  }
  expect(states).toEqual([true, false, true]);
});
