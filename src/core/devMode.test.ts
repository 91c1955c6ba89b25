import { act, renderHook } from '@testing-library/react-native';
import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';
import { DevModeConfigurator, useActivatorCorkelTrigger, useIsDevMode } from './devMode';

const relaunch = async () => {
  const configurator = new DevModeConfigurator();
  await configurator.checkForPersistentEnabledStatus();
  return configurator;
};

it('keeps developer mode on permanently once the user has opened the activator board', async () => {
  const devMode = renderHook(useIsDevMode);
  const { rerender } = renderHook(useActivatorCorkelTrigger, { initialProps: 42 });
  expect(devMode.result.current).toBe(false);
  act(() => rerender(configuration.developerModeBoardId));
  expect(devMode.result.current).toBe(true);
  expect((await relaunch()).devModeEnabled).toBe(true);
});

it('does not keep developer mode for later launches if it was first turned on without `persistent`', async () => {
  await keyValueStore.removeItem('@corkel/main-app:dev-mode:enabled');
  const configurator = await relaunch();
  configurator.enableDevMode();
  configurator.enableDevMode({ persistent: true });
  expect((await relaunch()).devModeEnabled).toBe(false);
});
