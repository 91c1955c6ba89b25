import { toBase64 } from '../base64';
import type { Modules, ToolkitPhone } from '../toolkitModules';

/** What the toolkit keeps outside its script: its clocks, its switches, its animations. */
export function engineParts({ outside, settings, surroundings, views }: ToolkitPhone): Modules {
  const { setTimeout, clearTimeout } = globalThis;
  const { emit, later } = surroundings;
  const watched = new Set<number>();
  return {
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: IdleRequestCallback) =>
        setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 }), 1),
      cancelIdleCallback: clearTimeout,
    },
    NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
      Object.entries(settings.natives.switches).map(([name, value]) => [name, () => value]),
    ),
    NativeDOMCxx: views.domModule(),
    NativePerformanceCxx: { now: outside.now },
    // The toolkit's own animations are over at once. Unless they said so, screens would wait for them.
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
    RNGetRandomValues: {
      getRandomBase64: (length: number) => toBase64(outside.randomBytes(length)),
    },
  };
}
