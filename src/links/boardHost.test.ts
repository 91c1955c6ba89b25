import { aWall } from '@/records/fixtures';
import { boardHost, isForeignBoard } from './boardHost';

const connection = { tenant: null, rootHostName: 'corkel.test' };
const withLink = (show: string) => ({ ...aWall(), links: { show } });
const ours = withLink('https://corkel.test/ada/volcanoes');

it.each([
  ['a list told of', { corkel: ours }, 'corkel.test', false],
  [
    'the service places with an organisation',
    { corkel: withLink('https://riverside.corkel.test/a/b'), url: 'https://corkel.test/a/b' },
    'riverside.corkel.test',
    false,
  ],
  [
    'has an address of its own',
    { corkel: withLink('https://school.test/a/b'), url: 'https://corkel.test/a/b' },
    'corkel.test',
    false,
  ],
  [
    'a foreign host claims to be ours',
    { corkel: ours, url: 'https://evil.test/a/b' },
    'evil.test',
    true,
  ],
])('asks about a board that %s at %3$s', (_, params, host, isForeign) => {
  const opened = { ...params, sentCorkelIsFullWall: true };
  expect(boardHost(opened, connection)).toBe(host);
  expect(isForeignBoard(opened)).toBe(isForeign);
});
