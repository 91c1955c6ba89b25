import { scrollWhileRendering } from './useTrackedScrollView';

it('scrolls to a position in content that is still being rendered', () => {
  jest.useFakeTimers();
  // Simulates Android, where new content only appears in the next frame.
  let height = 300;
  let offset = 0;
  const scrollTo = ({ y }: { y: number }) => (offset = Math.min(y, height));
  scrollWhileRendering({ current: { scrollTo } } as never, { y: 900 });
  expect(offset).toBe(300);
  height = 2000;
  jest.runAllTimers();
  expect(offset).toBe(900);
  jest.useRealTimers();
});
