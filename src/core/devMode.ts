import { useEffect } from 'react';
import { createStore, useStore } from 'zustand';
import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';
import { navigate } from './navigation/service';

const storageKey = '@corkel/main-app:dev-mode:enabled';

/** The hidden switch that opens the developer menu. Nothing turns it off again. */
export class DevModeConfigurator {
  /** What the views follow. */
  readonly mode = createStore(() => ({ _devModeEnabled: false }));

  get devModeEnabled(): boolean {
    return this.mode.getState()._devModeEnabled;
  }

  /** Only the first switching-on of a run can make it last beyond the run. */
  enableDevMode({ persistent = false } = {}): void {
    const isFirst = !this.devModeEnabled;
    this.mode.setState({ _devModeEnabled: true });
    if (isFirst && persistent) this.persistDevModeEnabledStatus(true);
  }

  async checkForPersistentEnabledStatus(): Promise<void> {
    if (await this.readDevModeEnabledStatus()) this.enableDevMode();
  }

  navigateToDevMenu(): void {
    navigate('DevMenuNavigator', { screen: 'DevMenuScreen' });
  }

  persistDevModeEnabledStatus(isEnabled: boolean): void {
    // When it cannot be written, the mode lasts for this run.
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

/** Turns developer mode on for good on a device that opens the one configured board. */
export function useActivatorCorkelTrigger(boardId?: number): void {
  useEffect(() => {
    if (
      boardId === undefined ||
      boardId !== configuration.activatorBoardId ||
      devModeConfigurator.devModeEnabled
    )
      return;
    devModeConfigurator.enableDevMode({ persistent: true });
  }, [boardId]);
}
