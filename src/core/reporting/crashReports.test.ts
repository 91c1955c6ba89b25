/**
 * Checks when reports leave the waiting queue: a while after the first screen, or at once when an
 * uncaught error arrives. The Sentry wrapper is replaced by a recorder that adds the name and
 * first argument of a call to `mockSent`, and the platform's error hook by one that keeps the
 * listener in `mockUncaught`. The tests run on fake timers and import the module again each time,
 * because it keeps its queue and the loaded library in module variables.
 */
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
  const names = ['start', 'addBreadcrumb', 'captureReport', 'captureCrash'];
  const record = (name: string) => (value: unknown) => void mockSent.push([name, value]);
  return {
    ...Object.fromEntries(names.map((name) => [name, record(name)])),
    flush: () => new Promise(() => {}), // a server that doesn't respond
  };
});

let reports: CrashReports;

beforeEach(async () => {
  jest.useFakeTimers();
  // Without this, the library loaded by one test would still be loaded in the next, and nothing
  // would wait in the queue.
  jest.resetModules();
  mockSent.length = 0;
  reports = await import('./crashReports');
  reports.startCrashReports();
});

/** Returns a navigation container with a screen, and a function that shows another one. */
function openScreen(name: string) {
  const route = { name };
  const listeners = new Set<() => void>();
  const container = {
    getCurrentRoute: () => route,
    addListener(_: 'state', listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const show = (next: string) => {
    route.name = next;
    listeners.forEach((listener) => listener());
  };
  return { container: container as never, show };
}

const breadcrumb = (message: string) => ['addBreadcrumb', expect.objectContaining({ message })];

it('loads Sentry after the first screen, and then sends earlier reports', async () => {
  reports.addBreadcrumb('one');
  reports.captureReport('two', {});
  // Nothing loads yet, because the fallback timer runs for 15 seconds. `traceNavigation` then
  // starts a timer of 2 seconds, so 1 second later `mockSent` is still empty.
  await jest.advanceTimersByTimeAsync(5_000);
  reports.traceNavigation(openScreen('Welcome').container);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(mockSent).toEqual([]);

  await jest.advanceTimersByTimeAsync(2_000);
  reports.captureReport('three', {});
  expect(mockSent).toEqual([
    ['start', undefined],
    breadcrumb('one'),
    ['captureReport', 'two'],
    breadcrumb('Navigation to Welcome'),
    ['captureReport', 'three'],
  ]);
});

it('records each screen once, even if the navigation container is mounted again', async () => {
  const { container, show } = openScreen('Home');
  reports.traceNavigation(container);
  // The second call must remove the listener of the first. Otherwise both would run below, and
  // `Board` would be recorded twice.
  reports.traceNavigation(container);
  await jest.advanceTimersByTimeAsync(2_000);
  mockSent.length = 0;

  show('Home');
  show('Board');
  expect(mockSent).toEqual([breadcrumb('Navigation to Board')]);
});

it('sends a crash during startup immediately, and lets the app close if the server does not respond', async () => {
  const handled = mockUncaught('crash');
  await jest.advanceTimersByTimeAsync(0);
  expect(mockSent).toContainEqual(['captureCrash', 'crash']);

  // The mocked `flush` never settles, so `handled` can only resolve through the 2-second limit it
  // races against.
  await jest.advanceTimersByTimeAsync(2_000);
  await handled;
});
