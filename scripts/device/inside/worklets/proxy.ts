import type { Outside } from '../outside';
import type { Report } from '../report';
import type { Copies, Engine } from './copies';

type Setup = {
  copies: Copies;
  outside: Outside;
  report: Report;
  script: Engine;
  animations: Engine;
};

/** The object through which an engine's scripts prepare values for the other one, and run work there. */
export function createProxy(engine: Engine, setup: Setup) {
  const { copies, outside, script, animations } = setup;
  const { hold, behind, same } = copies;
  const later = (run: () => void) => void outside.delay(run, 0);
  const byId = (id: number) => (id === script.id ? script : animations);
  const holdSame = (value: unknown) => hold(same(value));

  function runAnimation(work: any) {
    try {
      work.to(animations)();
    } catch (error) {
      setup.report.thrown(error, 'In an animation: ');
    } finally {
      animations.global.__callMicrotasks?.();
    }
  }

  return {
    loadUnpackers(...codes: string[]) {
      // Each comes with its address and its map.
      for (let index = 0; index < codes.length; index += 3) {
        animations.global.eval(`(${codes[index]})();`);
      }
    },
    createSerializableNull: () => holdSame(null),
    createSerializableUndefined: () => holdSame(undefined),
    createSerializableBoolean: holdSame,
    createSerializableNumber: holdSame,
    createSerializableString: holdSame,
    createSerializableBigInt: holdSame,
    createSerializableHostObject: holdSame,
    createSerializableTurboModuleLike: holdSame,
    createSerializableObject: (...args: Parameters<Copies['record']>) =>
      hold(copies.record(...args)),
    createSerializableArray: (items: unknown[]) => hold(copies.list(items)),
    createSerializableMap: (keys: unknown[], values: unknown[]) => {
      const [names, items] = [copies.list(keys), copies.list(values)];
      return hold({
        to: (target) =>
          new target.global.Map(
            names.items.map((name, index) => [name.to(target), items.items[index]!.to(target)]),
          ),
      });
    },
    createSerializableSet: (values: unknown[]) => {
      const items = copies.list(values);
      return hold({ to: (target) => new target.global.Set(items.to(target)) });
    },
    createSerializableError: (name: string, message: string, stack = '') =>
      hold({ to: ({ global }) => Object.assign(new global.Error(message), { name, stack }) }),
    createSerializableRegExp: (pattern: string, flags: string) =>
      hold({ to: ({ global }) => new global.RegExp(pattern, flags) }),
    createSerializableArrayBuffer: (buffer: ArrayBuffer) =>
      hold({ to: ({ global }) => global.Uint8Array.from(new Uint8Array(buffer)).buffer }),
    createSerializableInitializer: (source: object) => hold(copies.initializer(source)),
    createSerializableNonWorkletFunction: (run: () => void, name: string) =>
      hold(copies.remoteFunction(engine, run, name)),
    createSerializableWorklet: (source: object) => hold(copies.worklet(source)),
    createSerializableLEGACY: (value: unknown, viewSource?: object) =>
      hold(copies.anything(engine, value, viewSource)),
    createCustomSerializable: (data: object, type: number) => {
      const inner = behind(data);
      return hold({
        to: (target) => target.global.__customSerializableUnpacker(inner.to(target), type),
      });
    },
    registerCustomSerializable(determine: object, pack: object, unpack: object, typeId: number) {
      const [isIt, packIt, unpackIt] = [determine, pack, unpack].map((part) =>
        behind(part).to(animations),
      );
      const kind = { determine: isIt, pack: packIt, unpack: unpackIt, typeId };
      animations.global.__customSerializationRegistry.push(kind);
    },
    createShareable: (...args: Parameters<Copies['shareable']>) => hold(copies.shareable(...args)),
    createSynchronizable: (initial: object) => hold(copies.synchronizable(initial)),
    synchronizableGetDirty: (reference: object) => behind(reference).value.to(engine),
    synchronizableGetBlocking: (reference: object) => behind(reference).value.to(engine),
    synchronizableSetBlocking: (reference: object, value: object) =>
      void (behind(reference).value = behind(value)),
    synchronizableLock() {},
    synchronizableUnlock() {},
    scheduleOnRN(target: any, args?: object) {
      const run = target.__remoteFunction ? behind(target).run : target;
      const values = args && behind(args);
      later(() => run(...(values ? values.to(script) : [])));
    },
    scheduleOnUI(work: object) {
      const { items } = behind(work);
      later(() => items.forEach(runAnimation));
    },
    runOnUISync: (work: object) => behind(behind(work).to(animations)()).to(engine),
    runOnRuntimeSyncWithId: (id: number, work: object) =>
      behind(behind(work).to(byId(id))()).to(engine),
    scheduleOnRuntimeWithId(id: number, work: object) {
      const value = behind(work);
      later(() => (id === script.id ? value.to(script)() : runAnimation(value)));
    },
    handlePromise(reaction: object, value: object) {
      const { run, home } = behind(reaction);
      const inner = behind(value);
      later(() => run(inner.to(home)));
    },
    reportFatalErrorOnJS: (message: string, stack: string) =>
      setup.report.add(`In an animation: ${message}\n${stack}`),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag() {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}
