import type { HostFunctions, PhoneSettings } from '../hostFunctions';
import type { Report } from '../report';
import type { Views } from '../views';
import { createValueCopier, type Engine } from './valueCopier';
import { createWorkletsProxy } from './proxy';

type Phone = { outside: HostFunctions; settings: PhoneSettings; report: Report; views: Views };

/**
 * Creates the second JavaScript engine, in which a phone runs animations and gestures. Returns the native modules that
 * connect the app to it.
 */
export function createAnimations({ outside, settings, report, views }: Phone) {
  const script: Engine = { id: 1, global: globalThis };
  const animations: Engine = { id: 2, global: outside.createEngine() };
  const copier = createValueCopier([script, animations], (from, to) => views.copyNode(from, to));
  const setup = { copier, outside, report, script, animations };
  const { global } = animations;

  const run = (work: () => void) => () => {
    try {
      work();
    } catch (error) {
      report.addError(error, 'In an animation: ');
    }
  };

  const proxy = createWorkletsProxy(animations, setup);
  const creators = Object.entries(proxy).filter(([name]) => name.startsWith('createSerializable'));
  Object.assign(global, Object.fromEntries(creators.map(([name, make]) => [`_${name}`, make])), {
    global,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __DEV__: false,
    __workletsModuleProxy: proxy,
    _createSerializableSynchronizable: (value: object) =>
      copier.createReference(copier.dereference(value)),
    _toString: String,
    performance: { now: outside.now },
    _scheduleTimeoutCallback: (ms: number, id: number) =>
      void outside.delay(
        run(() => global.__runTimeoutCallback(id)),
        ms,
      ),
    __nativeRequestAnimationFrame: (draw: (time: number) => void) =>
      void outside.delay(
        run(() => draw(outside.now())),
        16,
      ),
    _updateProps(changes: { shadowNodeWrapper: object; updates: object }[]) {
      for (const { shadowNodeWrapper, updates } of changes)
        views.update(shadowNodeWrapper, updates);
    },
    _dispatchCommand() {},
    _measure: () => ({ x: 0, y: 0, pageX: 0, pageY: 0, ...settings.window }),
    _getAnimationTimestamp: outside.now,
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
    _setGestureState() {},
    _maybeFlushUIUpdatesQueue() {},
  });

  const handlers = new Map<number, { handler: any; name: string; tag: number }>();
  let lastHandler = 0;
  views.onEvent = (tag, name, event) => {
    for (const { handler, name: wanted, tag: from } of handlers.values()) {
      if (wanted !== name || (from !== -1 && from !== tag)) continue;
      const copy = Object.assign(new global.Object(), event, { eventName: `${tag}${name}` });
      outside.delay(
        run(() => handler.to(animations)(copy)),
        0,
      );
    }
  };

  const reanimated = {
    registerEventHandler(handler: object, name: string, tag: number) {
      lastHandler += 1;
      handlers.set(lastHandler, { handler: copier.dereference(handler), name, tag });
      return lastHandler;
    },
    unregisterEventHandler: (id: number) => void handlers.delete(id),
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
    subscribeForKeyboardEvents: () => 1,
    registerSensor: () => -1,
  };
  // All other functions only move views, which this simulation ignores.
  const withFallbacks = new Proxy(reanimated, {
    get: (known, name) => Reflect.get(known, name) ?? (() => undefined),
  });

  const install = (globals: object) => ({
    installTurboModule() {
      Object.assign(globalThis, globals);
      return true;
    },
  });
  return {
    WorkletsModule: {
      ...install({ __workletsModuleProxy: createWorkletsProxy(script, setup) }),
      start() {},
    },
    ReanimatedModule: install({
      _REANIMATED_IS_REDUCED_MOTION: false,
      __reanimatedModuleProxy: withFallbacks,
    }),
  };
}
