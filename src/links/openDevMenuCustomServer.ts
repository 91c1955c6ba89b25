import { devModeConfigurator } from '@/core/devMode';
import { navigate } from '@/core/navigation/service';
import { Servers } from '@/core/Servers';
import { showSystemAlert } from '@/platform/systemAlert';
import type { LinkDetails } from './linkEvaluation';

/**
 * Opens the developer menu, where the developer can switch to the host in the link. All other settings are copied from
 * the built-in server `env`.
 */
export function openDevMenuCustomServer({ host, env = '' }: LinkDetails): void {
  devModeConfigurator.enableDevMode();
  if (!host || !Object.hasOwn(Servers, env)) {
    showSystemAlert('Invalid URL', 'The custom server configuration URL is malformed');
    return;
  }
  const customServer = { ...Servers[env as keyof typeof Servers], rootHostName: host };
  navigate('DevMenuNavigator', {
    screen: 'ConnectionConfigScreen',
    initial: false,
    params: { customServer, requireConfirmation: true },
  });
}
