import type { Modules, ReactNativeContext } from '../reactNativeModules';

/** The native modules for React Native's clocks, feature flags and animations. */
export function engineModules({ outside, settings, runtime, views }: ReactNativeContext): Modules {
  const { setTimeout, clearTimeout } = globalThis;
  const { emit, later } = runtime;
  const watched = new Set<number>();
  return {
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: IdleRequestCallback) =>
        setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 }), 1),
      cancelIdleCallback: clearTimeout,
    },
    NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
      Object.entries(settings.natives.featureFlags).map(([name, value]) => [name, () => value]),
    ),
    NativeDOMCxx: views.domModule(),
    NativePerformanceCxx: { now: outside.now },
    // End React Native's own animations immediately, and report the end, because screens wait for it.
    NativeAnimatedModule: {
      startListeningToAnimatedNodeValue: (tag: number) => void watched.add(tag),
      stopListeningToAnimatedNodeValue: (tag: number) => void watched.delete(tag),
      startAnimatingNode(
        _id: number,
        tag: number,
        { toValue }: { toValue: number },
        done: (end: { finished: boolean; value: number }) => void,
      ) {
        if (watched.has(tag)) emit('onAnimatedValueUpdate', { tag, value: toValue });
        later(() => done({ finished: true, value: toValue }), 16);
      },
    },
  };
}
