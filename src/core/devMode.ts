import { useEffect } from 'react';
import { createStore, useStore } from 'zustand';
import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';
import { navigate } from './navigation/service';

const storageKey = '@corkel/main-app:dev-mode:enabled';

/**
 * Turns on the hidden developer mode, which adds the developer menu. Developer mode stays on until the app closes, or
 * permanently with `persistent`.
 */
export class DevModeConfigurator {
  readonly mode = createStore(() => ({ _devModeEnabled: false }));

  get devModeEnabled(): boolean {
    return this.mode.getState()._devModeEnabled;
  }

  /**
   * Pass `persistent` to keep developer mode on after a restart. This has no effect if developer mode is already on.
   */
  enableDevMode({ persistent = false } = {}): void {
    const wasDisabled = !this.devModeEnabled;
    this.mode.setState({ _devModeEnabled: true });
    if (wasDisabled && persistent) this.persistDevModeEnabledStatus(true);
  }

  async checkForPersistentEnabledStatus(): Promise<void> {
    if (await this.readDevModeEnabledStatus()) this.enableDevMode();
  }

  navigateToDevMenu(): void {
    navigate('DevMenuNavigator', { screen: 'DevMenuScreen' });
  }

  persistDevModeEnabledStatus(isEnabled: boolean): void {
    // If this fails, developer mode lasts until the app is closed.
    keyValueStore.setItem(storageKey, JSON.stringify(isEnabled)).catch(() => {});
  }

  async readDevModeEnabledStatus(): Promise<boolean> {
    try {
      return JSON.parse((await keyValueStore.getItem(storageKey)) || 'false');
    } catch {
      return false;
    }
  }
}

export const devModeConfigurator = new DevModeConfigurator();

export const useIsDevMode = () =>
  useStore(devModeConfigurator.mode, (state) => state._devModeEnabled);

/** Turns on developer mode permanently when the user opens the board whose ID is set in the configuration. */
export function useActivatorCorkelTrigger(boardId?: number): void {
  useEffect(() => {
    if (boardId === configuration.developerModeBoardId)
      devModeConfigurator.enableDevMode({ persistent: true });
  }, [boardId]);
}
