import { openInOtherApp } from '@/core/openInOtherApp';
import { errorTracker } from '@/core/reporting/errorTracker';
import { showSystemAlert } from '@/platform/systemAlert';
import { openOutside } from './openOutside';

jest.mock('@/core/reporting/errorTracker', () => ({ errorTracker: jest.fn() }));
jest.mock('@/core/openInOtherApp', () => ({ openInOtherApp: jest.fn() }));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

it.each([
  ['https://a.test/b?token=secret', 'https://a.test/b'],
  ['tel:+4512345678', 'tel:'],
  ['mailto:ann@example.org', 'mailto:'],
])('shows an alert if no app can open %s, and reports only %s', async (url, reported) => {
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(openInOtherApp).mockRejectedValue(new Error('No app'));
  await openOutside(url);
  expect(showSystemAlert).toHaveBeenCalledWith(
    'Oops!',
    "Opening this link isn't supported.",
    expect.anything(),
    expect.anything(),
  );
  expect(errorTracker).toHaveBeenLastCalledWith(expect.any(String), { url: reported });
});
