import type { HostFunctions } from '../hostFunctions';
import type { Report } from '../report';
import type { ValueCopier, Engine } from './valueCopier';

type Setup = {
  copier: ValueCopier;
  outside: HostFunctions;
  report: Report;
  script: Engine;
  animations: Engine;
};

/** Returns the object through which code in one engine prepares values and runs functions in the other engine. */
export function createWorkletsProxy(engine: Engine, setup: Setup) {
  const { copier, outside, script, animations } = setup;
  const { createReference, dereference, same } = copier;
  const later = (run: () => void) => void outside.delay(run, 0);
  const byId = (id: number) => (id === script.id ? script : animations);
  const createSameReference = (value: unknown) => createReference(same(value));

  function runAnimation(work: any) {
    try {
      work.to(animations)();
    } catch (error) {
      setup.report.addError(error, 'In an animation: ');
    } finally {
      animations.global.__callMicrotasks?.();
    }
  }

  return {
    loadUnpackers(...codes: string[]) {
      // The arguments are groups of three: an unpacker's code, its URL and its source map.
      for (let index = 0; index < codes.length; index += 3) {
        animations.global.eval(`(${codes[index]})();`);
      }
    },
    createSerializableNull: () => createSameReference(null),
    createSerializableUndefined: () => createSameReference(undefined),
    createSerializableBoolean: createSameReference,
    createSerializableNumber: createSameReference,
    createSerializableString: createSameReference,
    createSerializableBigInt: createSameReference,
    createSerializableHostObject: createSameReference,
    createSerializableTurboModuleLike: createSameReference,
    createSerializableObject: (...args: Parameters<ValueCopier['record']>) =>
      createReference(copier.record(...args)),
    createSerializableArray: (items: unknown[]) => createReference(copier.list(items)),
    createSerializableMap: (keys: unknown[], values: unknown[]) => {
      const [names, items] = [copier.list(keys), copier.list(values)];
      return createReference({
        to: (target) =>
          new target.global.Map(
            names.items.map((name, index) => [name.to(target), items.items[index]!.to(target)]),
          ),
      });
    },
    createSerializableSet: (values: unknown[]) => {
      const items = copier.list(values);
      return createReference({ to: (target) => new target.global.Set(items.to(target)) });
    },
    createSerializableError: (name: string, message: string, stack = '') =>
      createReference({
        to: ({ global }) => Object.assign(new global.Error(message), { name, stack }),
      }),
    createSerializableRegExp: (pattern: string, flags: string) =>
      createReference({ to: ({ global }) => new global.RegExp(pattern, flags) }),
    createSerializableArrayBuffer: (buffer: ArrayBuffer) =>
      createReference({
        to: ({ global }) => global.Uint8Array.from(new Uint8Array(buffer)).buffer,
      }),
    createSerializableInitializer: (source: object) => createReference(copier.initializer(source)),
    createSerializableNonWorkletFunction: (run: () => void, name: string) =>
      createReference(copier.remoteFunction(engine, run, name)),
    createSerializableWorklet: (source: object) => createReference(copier.worklet(source)),
    createSerializableLEGACY: (value: unknown, viewSource?: object) =>
      createReference(copier.anything(engine, value, viewSource)),
    createCustomSerializable: (data: object, type: number) => {
      const inner = dereference(data);
      return createReference({
        to: (target) => target.global.__customSerializableUnpacker(inner.to(target), type),
      });
    },
    registerCustomSerializable(determine: object, pack: object, unpack: object, typeId: number) {
      const [isIt, packIt, unpackIt] = [determine, pack, unpack].map((part) =>
        dereference(part).to(animations),
      );
      const kind = { determine: isIt, pack: packIt, unpack: unpackIt, typeId };
      animations.global.__customSerializationRegistry.push(kind);
    },
    createShareable: (...args: Parameters<ValueCopier['shareable']>) =>
      createReference(copier.shareable(...args)),
    createSynchronizable: (initial: object) => createReference(copier.synchronizable(initial)),
    synchronizableGetDirty: (reference: object) => dereference(reference).value.to(engine),
    synchronizableGetBlocking: (reference: object) => dereference(reference).value.to(engine),
    synchronizableSetBlocking: (reference: object, value: object) =>
      void (dereference(reference).value = dereference(value)),
    synchronizableLock() {},
    synchronizableUnlock() {},
    scheduleOnRN(target: any, args?: object) {
      const run = target.__remoteFunction ? dereference(target).run : target;
      const values = args && dereference(args);
      later(() => run(...(values ? values.to(script) : [])));
    },
    scheduleOnUI(work: object) {
      const { items } = dereference(work);
      later(() => items.forEach(runAnimation));
    },
    runOnUISync: (work: object) => dereference(dereference(work).to(animations)()).to(engine),
    runOnRuntimeSyncWithId: (id: number, work: object) =>
      dereference(dereference(work).to(byId(id))()).to(engine),
    scheduleOnRuntimeWithId(id: number, work: object) {
      const value = dereference(work);
      later(() => (id === script.id ? value.to(script)() : runAnimation(value)));
    },
    handlePromise(reaction: object, value: object) {
      const { run, home } = dereference(reaction);
      const inner = dereference(value);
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
