import { configuration } from '@/platform/configuration';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import type { navigationRef } from '../navigation/service';

// Load Sentry after the first screen, because it's larger than that screen's own code. Until it has loaded, reports
// wait in `pendingActions`.
type Library = typeof import('./crashLibrary');

const pauseAfterFirstScreen = 2_000;
const maxWaitForFirstScreen = 15_000;
const maxFlushTime = 2_000;

let library: Library | undefined;
let loading: Promise<void> | undefined;
let stopListening = () => {};
let stopTracing = () => {};
const pendingActions: ((library: Library) => void)[] = [];

function whenLoaded(action: (library: Library) => void) {
  if (library) action(library);
  else if (configuration.crashReportKey) pendingActions.push(action);
}

function load(): Promise<void> {
  loading ??= import('./crashLibrary').then(
    (loaded) => {
      stopListening(); // from now on, Sentry catches errors itself
      loaded.start();
      library = loaded;
      for (const action of pendingActions.splice(0)) action(loaded);
    },
    (error) => {
      loading = undefined;
      console.warn('[CrashReports] The library could not be loaded:', error);
    },
  );
  return loading;
}

/** Starts to report crashes. Call this once, before any other code runs, so that no crash is missed. */
export function startCrashReports(): void {
  if (!configuration.crashReportKey) return;
  stopListening = onUncaughtError(async (error) => {
    whenLoaded((loaded) => loaded.captureCrash(error));
    // The app may be about to close, so load Sentry now instead of after the first screen.
    const sent = load().then(() => library?.flush());
    await Promise.race([sent, new Promise((resolve) => setTimeout(resolve, maxFlushTime))]);
  });
  setTimeout(load, maxWaitForFirstScreen);
}

/** Adds the visited screens to the reports. Call this when the first screen is visible. */
export function traceNavigation(container: typeof navigationRef): void {
  if (!configuration.crashReportKey) return;
  let screen: string | undefined;
  const recordScreen = () => {
    const name = container.getCurrentRoute()?.name;
    if (name !== screen) addBreadcrumb(`Navigation to ${name}`);
    screen = name;
  };
  recordScreen();
  stopTracing();
  // Don't use Sentry's own integration for this. Without tracing, it leaks listeners whenever the user navigates.
  stopTracing = container.addListener('state', recordScreen);
  setTimeout(load, pauseAfterFirstScreen);
}

export function addBreadcrumb(message: string): void {
  const timestamp = Date.now() / 1000;
  whenLoaded((loaded) => loaded.addBreadcrumb({ message, timestamp }));
}

export type ReportTags = Record<string, string | number | boolean | null | undefined>;

/**
 * Sends an error report. The tags apply only to this report so that later reports don't contain a user who has signed
 * out.
 */
export function captureReport(value: unknown, tags: ReportTags): void {
  whenLoaded((loaded) => loaded.captureReport(value, tags));
}
