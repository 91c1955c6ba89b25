import { LastScannedCode } from './LastScannedCode';

it('accepts the same code again only after it has been out of view for a while', () => {
  jest.useFakeTimers();
  const code = new LastScannedCode();
  code.markSeen('hello');
  for (let time = 0; time < 10_000; time += 500) {
    jest.advanceTimersByTime(500);
    expect(code.isStillInView('hello')).toBe(true);
  }
  expect(code.isStillInView('another')).toBe(false);
  jest.advanceTimersByTime(3000);
  expect(code.isStillInView('hello')).toBe(false);
});
