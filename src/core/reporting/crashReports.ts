import { configuration } from '@/platform/configuration';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import type { navigationRef } from '../navigation/service';

// The reporting library is larger than the first screen, so it is loaded after it. Whatever is
// reported before waits here.
type Library = typeof import('./crashLibrary');

const pauseAfterFirstScreen = 2_000;
const longestWaitForFirstScreen = 15_000;
const longestFarewell = 2_000;

let library: Library | undefined;
let loading: Promise<void> | undefined;
let stopListening = () => {};
let stopTracing = () => {};
const waiting: ((library: Library) => void)[] = [];

function whenLoaded(action: (library: Library) => void) {
  if (library) action(library);
  else if (configuration.crashReportKey) waiting.push(action);
}

function load(): Promise<void> {
  loading ??= import('./crashLibrary').then(
    (loaded) => {
      stopListening(); // from here on the library listens itself
      loaded.start();
      library = loaded;
      for (const action of waiting.splice(0)) action(loaded);
    },
    (error) => {
      loading = undefined;
      console.warn('[CrashReports] The library could not be loaded:', error);
    },
  );
  return loading;
}

/** Called once, first of all: from then on no crash is lost. */
export function startCrashReports(): void {
  if (!configuration.crashReportKey) return;
  stopListening = onUncaughtError(async (error) => {
    whenLoaded((loaded) => loaded.captureCrash(error));
    // The app may be about to end, so this is no time to wait for a screen.
    const sent = load().then(() => library?.flush());
    await Promise.race([sent, new Promise((resolve) => setTimeout(resolve, longestFarewell))]);
  });
  setTimeout(load, longestWaitForFirstScreen);
}

/** Called when the first screen is there: reports tell from then on which screens were visited. */
export function traceNavigation(container: typeof navigationRef): void {
  if (!configuration.crashReportKey) return;
  let screen: string | undefined;
  const noteScreen = () => {
    const name = container.getCurrentRoute()?.name;
    if (name !== screen) addBreadcrumb(`Navigation to ${name}`);
    screen = name;
  };
  noteScreen();
  stopTracing();
  // The library's own way is made for traces. Without them it leaves listeners behind at each change.
  stopTracing = container.addListener('state', noteScreen);
  setTimeout(load, pauseAfterFirstScreen);
}

export function addBreadcrumb(message: string): void {
  const timestamp = Date.now() / 1000;
  whenLoaded((loaded) => loaded.addBreadcrumb({ message, timestamp }));
}

export type ReportTags = Record<string, string | number | boolean | null | undefined>;

/** The tags belong to this one report, so none tells of somebody who has signed out since. */
export function captureReport(value: unknown, tags: ReportTags): void {
  whenLoaded((loaded) => loaded.captureReport(value, tags));
}
