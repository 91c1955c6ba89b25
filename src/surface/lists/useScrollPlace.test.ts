import { scrollWithDrawing } from './useScrollPlace';

it('comes as far as a list reaches that is only just growing', () => {
  jest.useFakeTimers();
  // As on Android, where the new content is there with the next frame.
  let height = 300;
  let offset = 0;
  const scrollTo = ({ y }: { y: number }) => (offset = Math.min(y, height));
  scrollWithDrawing({ current: { scrollTo } } as never, { y: 900 });
  expect(offset).toBe(300);
  height = 2000;
  jest.runAllTimers();
  expect(offset).toBe(900);
  jest.useRealTimers();
});
