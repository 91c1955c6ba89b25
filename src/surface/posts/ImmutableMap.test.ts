import { ImmutableMap } from './ImmutableMap';

it('returns a changed map and leaves the original unchanged', () => {
  const ids = Array.from({ length: 500 }, (_, index) => index + 1);
  const first = ImmutableMap.empty<string>().with(ids.map((id) => [id, `post ${id}`]));

  const second = first.with([
    [7, 'changed'],
    [8, undefined],
    [501, 'new'],
    [999, undefined],
  ]);

  expect([first.size, first.get(7), first.has(8)]).toEqual([500, 'post 7', true]);
  expect([second.size, second.get(7), second.has(8)]).toEqual([500, 'changed', false]);
  expect([...second.keys()].sort((a, b) => a - b)).toEqual([...ids.filter((id) => id !== 8), 501]);
});
