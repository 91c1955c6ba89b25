import { navigate } from '@/core/navigation/service';
import { Servers } from '@/core/Servers';
import { showSystemAlert } from '@/platform/systemAlert';
import { openDevMenuCustomServer } from './openDevMenuCustomServer';

jest.mock('@/core/navigation/service', () => ({ navigate: jest.fn() }));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

it("opens the developer menu with a built-in server's configuration and the link's host", () => {
  openDevMenuCustomServer({ host: 'preview.test', env: 'staging' });
  expect(navigate).toHaveBeenCalledWith('DevMenuNavigator', {
    screen: 'ConnectionConfigScreen',
    initial: false,
    params: {
      customServer: { ...Servers.staging, rootHostName: 'preview.test' },
      requireConfirmation: true,
    },
  });
});

it.each([{ env: 'live' }, { host: 'preview.test' }, { host: 'preview.test', env: 'toString' }])(
  'shows an alert for the invalid server %j',
  (server) => {
    jest.mocked(navigate).mockClear();
    openDevMenuCustomServer(server);
    expect(navigate).not.toHaveBeenCalled();
    expect(showSystemAlert).toHaveBeenCalledWith('Invalid URL', expect.any(String));
  },
);
