import { act, renderHook } from '@testing-library/react-native';
import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';
import { DevModeConfigurator, useActivatorCorkelTrigger, useIsDevMode } from './devMode';

const nextRun = async () => {
  const configurator = new DevModeConfigurator();
  await configurator.checkForPersistentEnabledStatus();
  return configurator;
};

it('is on for good once the activator board was opened', async () => {
  jest.spyOn(console, 'log').mockReturnValue();
  const menu = renderHook(useIsDevMode);
  const { rerender } = renderHook(useActivatorCorkelTrigger, { initialProps: 42 });
  expect(menu.result.current).toBe(false);
  act(() => rerender(configuration.activatorBoardId));
  expect(menu.result.current).toBe(true);
  expect((await nextRun()).devModeEnabled).toBe(true);
});

it('ends with the run when the run began without storing it', async () => {
  await keyValueStore.removeItem('@corkel/main-app:dev-mode:enabled');
  const configurator = await nextRun();
  configurator.enableDevMode();
  configurator.enableDevMode({ persistent: true });
  expect((await nextRun()).devModeEnabled).toBe(false);
});
