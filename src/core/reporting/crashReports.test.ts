type CrashReports = typeof import('./crashReports');

const mockSent: unknown[][] = [];
let mockUncaught: (error: unknown) => Promise<void>;

jest.mock('@/platform/uncaughtErrors', () => ({
  onUncaughtError: (listener: typeof mockUncaught) => {
    mockUncaught = listener;
    return () => {};
  },
}));
jest.mock('./crashLibrary', () => {
  const names = ['start', 'traceNavigation', 'addBreadcrumb', 'captureReport', 'captureCrash'];
  const record = (name: string) => (value: unknown) => void mockSent.push([name, value]);
  return {
    ...Object.fromEntries(names.map((name) => [name, record(name)])),
    flush: () => new Promise(() => {}), // an intake that does not answer
  };
});

let reports: CrashReports;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.resetModules();
  mockSent.length = 0;
  reports = await import('./crashReports');
  reports.startCrashReports();
});

it('loads after the first screen, and then sends what was reported before', async () => {
  reports.addBreadcrumb('one');
  reports.captureReport('two', {});
  await jest.advanceTimersByTimeAsync(5_000);
  reports.traceNavigation('container' as never);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(mockSent).toEqual([]);

  await jest.advanceTimersByTimeAsync(2_000);
  reports.captureReport('three', {});
  expect(mockSent).toEqual([
    ['start', undefined],
    ['addBreadcrumb', expect.objectContaining({ message: 'one' })],
    ['captureReport', 'two'],
    ['traceNavigation', 'container'],
    ['captureReport', 'three'],
  ]);
});

it('sends a crash of the start at once, and lets the app end although nobody answers', async () => {
  const ended = mockUncaught('crash');
  await jest.advanceTimersByTimeAsync(0);
  expect(mockSent).toContainEqual(['captureCrash', 'crash']);

  await jest.advanceTimersByTimeAsync(2_000);
  await ended;
});
