import { openURL } from 'expo-linking';
import { showMessage } from '@/core/requests/alerts';
import { openOtherApp } from './openOtherApp';
import { openUrl } from './openUrl';

jest.mock('expo-linking', () => ({ openURL: jest.fn() }));
jest.mock('@/core/requests/alerts');

it('opens maps for a link that the app has created, but never for a link from a page', async () => {
  await openOtherApp('geo:0,0?q=48.85,2.35(Main Square)');
  expect(openURL).toHaveBeenCalledWith('geo:0,0?q=48.85,2.35(Main Square)');

  jest.mocked(openURL).mockClear();
  await openUrl('geo:0,0?q=48.85,2.35(Main Square)');
  expect(openURL).not.toHaveBeenCalled();
  expect(showMessage).toHaveBeenCalledTimes(1);
});

it('shows an alert when no app can open the link', async () => {
  jest.mocked(openURL).mockRejectedValue(new Error('No Activity found'));
  jest.mocked(showMessage).mockClear();
  await openOtherApp('market://details?id=1');
  expect(showMessage).toHaveBeenCalledWith('Sorry, we are unable to open this link right now.');
});
