import { resolveHitSlop } from './tappableArea';

const all = (inset: number) => ({ left: inset, right: inset, top: inset, bottom: inset });

it.each([
  [16, undefined, all(14)],
  [40, undefined, all(2)],
  [44, undefined, undefined],
  [{ height: 24 }, undefined, { top: 10, bottom: 10 }],
  [{ width: 50, height: 30 }, undefined, { top: 7, bottom: 7 }],
  [30, { width: 40 }, { left: 5, right: 5, top: 7, bottom: 7 }],
  [undefined, undefined, undefined],
])('for the size %j and the minimum %j, the hit slop is %j', (size, minimum, hitSlop) => {
  expect(resolveHitSlop(size, minimum)).toEqual(hitSlop);
});
