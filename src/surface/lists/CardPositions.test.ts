import { CardPositions } from './CardPositions';

it('returns the position of each card, and updates it when a card is measured', () => {
  const positions = new CardPositions(4, (index) => [100, 50, undefined, 30][index]);
  expect([0, 1, 2, 3].map((index) => positions.startOf(index))).toEqual([0, 100, 150, 350]);
  expect([-5, 99, 100, 349, 9999].map((distance) => positions.indexAt(distance))).toEqual([
    0, 0, 1, 2, 3,
  ]);

  positions.setLength(1, 80);
  expect([positions.startOf(3), positions.total, positions.indexAt(179)]).toEqual([380, 410, 1]);
  expect(positions.getRange(110, 200)).toEqual({ first: 1, last: 2, before: 100, after: 30 });
});
