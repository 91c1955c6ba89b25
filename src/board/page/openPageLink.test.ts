import { openOutside } from '@/ui/openOutside';
import { openPageLink } from './openPageLink';

jest.mock('@/ui/openOutside', () => ({ openOutside: jest.fn() }));
jest.mock('@/links/openProfileScreen', () => ({ openProfileScreen: jest.fn() }));

const target = 'https://museum.test/?a=1&b=50%25';
const redirect = (host: string) =>
  `https://${host}/redirect?url=${encodeURIComponent(encodeURIComponent(target))}`;

it.each([
  [{ url: redirect('corkel.test') }, target],
  [{ url: redirect('foreign.test') }, redirect('foreign.test')],
  [{ url: 'https://corkel.test/redirect?url=https://a.test/50%25' }, 'https://a.test/50%'],
  [{ url: 'no address' }, 'no address'],
  [{ url: 'tel:+15550100', content_category: 'file' }, 'tel:+15550100'],
])('opens %j outside the app, with the URL %s', (link, address) => {
  openPageLink(link, {} as never);
  expect(openOutside).toHaveBeenLastCalledWith(address);
});
