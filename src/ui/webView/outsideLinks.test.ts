import { openInSystem } from '@/platform/links';
import { showSystemAlert } from '@/platform/systemAlert';
import { isURLBlacklisted, showInternalWebView } from './outsideLinks';

jest.mock('@/platform/links', () => ({ openInSystem: jest.fn() }));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

it.each([
  ['https://corkel.test/', true],
  ['https://corkel.test', false],
  ['about:blank', true],
  ['https://corkel.test/dashboard/settings', true],
  ['https://films.test/watch?autoplay=1', true],
  ['corkel://closed', true],
  ['https://foreign.test/', false],
])('%s stays inside: %s', (url, isBlocked) => {
  expect(isURLBlacklisted(url)).toBe(isBlocked);
});

it('says so when nothing opens a link, and does not tell its query', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(openInSystem).mockRejectedValue(new Error('No app'));
  await showInternalWebView('maps:a.b?token=secret');
  expect(showSystemAlert).toHaveBeenCalledWith(
    'Oops!',
    "Opening this link isn't supported.",
    expect.anything(),
    expect.anything(),
  );
  expect(JSON.stringify(jest.mocked(console.warn).mock.calls)).not.toContain('secret');
});
