import { aWall } from '@/records/records.testing';
import { boardHost, isForeignBoard } from './boardHost';

const connection = { tenant: null, rootHostName: 'corkel.test' };
const withLink = (show: string) => ({ ...aWall(), links: { show } });
const ownBoard = withLink('https://corkel.test/ada/volcanoes');

it.each([
  ['was opened from a list', { corkel: ownBoard }, 'corkel.test', false],
  [
    'belongs to an organisation',
    { corkel: withLink('https://riverside.corkel.test/a/b'), url: 'https://corkel.test/a/b' },
    'riverside.corkel.test',
    false,
  ],
  [
    'has its own domain',
    { corkel: withLink('https://school.test/a/b'), url: 'https://corkel.test/a/b' },
    'corkel.test',
    false,
  ],
  [
    "a foreign host passes off as the service's own",
    { corkel: ownBoard, url: 'https://evil.test/a/b' },
    'evil.test',
    true,
  ],
])('finds the host of a board that %s', (_, params, host, isForeign) => {
  const opened = { ...params, sentCorkelIsFullWall: true };
  expect(boardHost(opened, connection)).toBe(host);
  expect(isForeignBoard(opened)).toBe(isForeign);
});
