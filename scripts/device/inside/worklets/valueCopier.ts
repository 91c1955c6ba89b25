/** A JavaScript engine. Values for it must be created through its own `global`. */
export type Engine = { id: number; global: any };

/**
 * A prepared value. What `to` returns depends on the kind: records and lists build a new copy on
 * each call, while `same` and `initializer` hand out one value again.
 */
type Copyable = { to: (engine: Engine) => any };

type RemoteFunction = Copyable & { run: (...args: unknown[]) => unknown; home: Engine };

/**
 * Copies values between the two engines. JavaScript holds only a reference to a prepared value, from which each engine
 * can create its own copy.
 */
export function createValueCopier(engines: Engine[], copyNode: (from: object, to: object) => void) {
  // Being weak, the map doesn't keep a reference alive by itself once JavaScript has dropped it.
  const valuesByReference = new WeakMap<object, Copyable>();

  const createReference = (value: Copyable, reference: object = {}) => {
    valuesByReference.set(reference, value);
    return reference;
  };
  // Only undefined may arrive unprepared. Null and plain objects without an entry throw, so null
  // has to be wrapped with `same` first.
  function dereference(reference: any): any {
    if (reference === undefined) return same(undefined);
    const value = valuesByReference.get(reference);
    if (!value) throw new Error('JavaScript passes a value without preparing it for copying');
    return value;
  }

  const same = (value: unknown): Copyable => ({ to: () => value });

  function list(references: unknown[]) {
    // Items are looked up now, not in `to`, so an unprepared item fails during preparation and
    // later changes to `references` have no effect.
    const items: Copyable[] = references.map(dereference);
    return {
      items,
      to: (engine: Engine) => engine.global.Array.from(items.map((item) => item.to(engine))),
    };
  }

  function record(source: any, _keep?: boolean, viewSource?: object): Copyable {
    const entries = Object.keys(source).map((key) => [key, dereference(source[key])] as const);
    return {
      to(engine) {
        const copy = new engine.global.Object();
        for (const [key, value] of entries) copy[key] = value.to(engine);
        copyNode(viewSource ?? source, copy);
        // An empty object may itself be a reference, such as a handle with no keys. Its copy then
        // becomes a reference to the same prepared value. Without this, passing the copy on would
        // throw in `dereference`.
        if (valuesByReference.has(source) && entries.length === 0)
          createReference(dereference(source), copy);
        return copy;
      },
    };
  }

  function worklet(source: object): Copyable {
    const parts = record(source);
    return { to: (engine) => engine.global.__valueUnpacker(parts.to(engine), 'Worklet') };
  }

  /** Prepares a value that each engine must create only once. */
  function initializer(source: object): Copyable {
    const parts = record(source);
    const created = new Map<Engine, unknown>();
    return {
      to(engine) {
        // Testing with `has` means that a result of undefined also counts as created. If the
        // unpacker throws, nothing is stored and the next call tries again.
        if (!created.has(engine)) {
          created.set(engine, engine.global.__valueUnpacker(parts.to(engine), 'Handle'));
        }
        return created.get(engine);
      },
    };
  }

  /** A function stays in its own engine. The other engine gets a proxy for it. */
  const remoteFunction = (home: Engine, run: RemoteFunction['run'], name?: string) => {
    const remote: RemoteFunction = {
      home,
      run,
      // The proxy is registered as a reference to `remote`, so when it is passed back home, `to`
      // returns `run` itself and not a proxy of a proxy.
      to: (engine) =>
        engine === home
          ? run
          : createReference(remote, engine.global.__remoteFunctionUnpacker(name || undefined)),
    };
    return remote;
  };

  function shareable(
    hostId: number,
    initial: object,
    isImmediate: boolean,
    decorateHost: object,
    decorateGuest: object,
  ): Copyable {
    const host = engines.find(({ id }) => id === hostId)!;
    let value: unknown;
    // The references are looked up on the first call, so an unprepared one throws only then. Later
    // calls reuse `value` unless it is null or undefined.
    const create = () =>
      (value ??= host.global.__shareableHostUnpacker(
        dereference(initial).to(host),
        dereference(decorateHost).to(host),
      ));
    const self: Copyable = {
      to: (engine) =>
        engine === host
          ? create()
          : engine.global.__shareableGuestUnpacker(
              hostId,
              createReference(self),
              dereference(decorateGuest).to(engine),
            ),
    };
    if (isImmediate) create();
    return self;
  }

  function synchronizable(initial: object) {
    const self = {
      value: dereference(initial) as Copyable,
      // Both engines get a wrapper around a reference to the same `self`, so `value` stays in one
      // place and isn't copied here.
      to: (engine: Engine) => engine.global.__synchronizableUnpacker(createReference(self)),
    };
    return self;
  }

  /** Prepares a value of any type, for packages that still use the legacy API. */
  function anything(home: Engine, value: any, viewSource?: object): Copyable {
    if (value === null || (typeof value !== 'object' && typeof value !== 'function')) {
      return same(value);
    }
    // Worklets can be functions too, so this check must precede the one for functions. Nested
    // values aren't prepared here: `list` and `record` expect references inside.
    if (value.__workletHash !== undefined) return worklet(value);
    if (value.__init !== undefined) return initializer(value);
    if (typeof value === 'function') return remoteFunction(home, value, value.name);
    return Array.isArray(value) ? list(value) : record(value, false, viewSource);
  }

  return {
    createReference,
    dereference,
    same,
    list,
    record,
    worklet,
    initializer,
    remoteFunction,
    shareable,
    synchronizable,
    anything,
  };
}

export type ValueCopier = ReturnType<typeof createValueCopier>;
