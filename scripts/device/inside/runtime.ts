import type { HostFunctions } from './hostFunctions';
import type { Report } from './report';

/** Installs what React Native's JavaScript expects in its engine: timers, scheduler, logs and error handling. */
export function installRuntime(outside: HostFunctions, report: Report) {
  const later = (run: () => void, ms = 0) => outside.delay(run, ms);

  const callable: Record<string, () => any> = {};
  const call = (module: string, method: string, ...args: unknown[]) =>
    callable[module]!()[method](...args);

  Object.assign(globalThis, {
    RN$Bridgeless: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException(error: unknown) {
      report.addError(error);
      return true;
    },
    RN$hasHandledFatalException: () => false,
    RN$notifyOfFatalException() {},
    RN$inExceptionHandler: () => false,
    RN$registerCallableModule: (name: string, factory: () => any) =>
      void (callable[name] = factory),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativePerformanceNow: outside.now,
    nativeLoggingHook: (text: string, level: number) => outside.log(level, text),
    nativeRuntimeScheduler: createScheduler(outside),
    ...createTimers(outside),
  });

  let lastRoot = -9;
  return {
    later,
    /** Renders another root component beside the existing ones, and returns its tag. */
    startApp(name: string) {
      lastRoot += 10; // views never have tags that end in 1
      const root = { initialProps: {}, rootTag: lastRoot, fabric: true };
      call('AppRegistry', 'runApplication', name, root);
      return lastRoot;
    },
    /** Closes the last root component, as the system does when its activity is closed. */
    stopLastApp: () => (globalThis as any).RN$stopSurface(lastRoot),
    emit: (event: string, body: unknown) =>
      void later(() => call('RCTDeviceEventEmitter', 'emit', event, body)),
  };
}

export type Runtime = ReturnType<typeof installRuntime>;

function createTimers({ delay, undelay, now }: HostFunctions) {
  const timers = new Map<number, unknown>();
  let lastId = 0;

  function start(run: () => void, ms: number, repeats = false) {
    const id = (lastId += 1);
    const fire = () => {
      if (repeats) timers.set(id, delay(fire, ms));
      else timers.delete(id);
      run();
    };
    timers.set(id, delay(fire, ms));
    return id;
  }
  function stop(id: number) {
    if (timers.has(id)) undelay(timers.get(id));
    timers.delete(id);
  }

  return {
    setTimeout: (run: (...args: unknown[]) => void, ms: unknown, ...args: unknown[]) =>
      start(() => run(...args), Number(ms) || 0),
    setInterval: (run: (...args: unknown[]) => void, ms: unknown, ...args: unknown[]) =>
      start(() => run(...args), Number(ms) || 1, true),
    requestAnimationFrame: (run: (time: number) => void) => start(() => run(now()), 16),
    clearTimeout: stop,
    clearInterval: stop,
    cancelAnimationFrame: stop,
  };
}

type Work = (isLate: boolean) => unknown;

function createScheduler({ delay, now }: HostFunctions) {
  function schedule(_priority: number, callback: Work) {
    const task: { callback: Work | null } = { callback };
    const work = () => {
      const run = task.callback;
      task.callback = null;
      const next = run?.(false);
      if (typeof next !== 'function') return;
      task.callback = next as Work;
      delay(work, 0);
    };
    delay(work, 0);
    return task;
  }
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback: (task: { callback: Work | null }) => void (task.callback = null),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: now,
  };
}
