/** An engine, and what it needs to make values of its own. */
export type Engine = { id: number; global: any };

/** Something that either engine can have a copy of. */
type Copyable = { to: (engine: Engine) => any };

type RemoteFunction = Copyable & { run: (...args: unknown[]) => unknown; home: Engine };

/**
 * How values get from one engine to the other: the script holds an opaque reference, behind which lies what either
 * engine can make its copy from.
 */
export function createCopies(engines: Engine[], copyNode: (from: object, to: object) => void) {
  const held = new WeakMap<object, Copyable>();

  const hold = (value: Copyable, reference: object = {}) => {
    held.set(reference, value);
    return reference;
  };
  function behind(reference: any): any {
    if (reference === undefined) return same(undefined);
    const value = held.get(reference);
    if (!value) throw new Error('The script hands over a value that it has not prepared');
    return value;
  }

  const same = (value: unknown): Copyable => ({ to: () => value });

  function list(references: unknown[]) {
    const items: Copyable[] = references.map(behind);
    return {
      items,
      to: (engine: Engine) => engine.global.Array.from(items.map((item) => item.to(engine))),
    };
  }

  function record(source: any, _keep?: boolean, viewSource?: object): Copyable {
    const entries = Object.keys(source).map((key) => [key, behind(source[key])] as const);
    return {
      to(engine) {
        const copy = new engine.global.Object();
        for (const [key, value] of entries) copy[key] = value.to(engine);
        copyNode(viewSource ?? source, copy);
        if (held.has(source) && entries.length === 0) hold(behind(source), copy);
        return copy;
      },
    };
  }

  function worklet(source: object): Copyable {
    const parts = record(source);
    return { to: (engine) => engine.global.__valueUnpacker(parts.to(engine), 'Worklet') };
  }

  /** Made once in each engine. */
  function initializer(source: object): Copyable {
    const parts = record(source);
    const made = new Map<Engine, unknown>();
    return {
      to(engine) {
        if (!made.has(engine)) {
          made.set(engine, engine.global.__valueUnpacker(parts.to(engine), 'Handle'));
        }
        return made.get(engine);
      },
    };
  }

  /** A function stays where it is; the other engine gets something that stands for it. */
  const remoteFunction = (home: Engine, run: RemoteFunction['run'], name?: string) => {
    const remote: RemoteFunction = {
      home,
      run,
      to: (engine) =>
        engine === home
          ? run
          : hold(remote, engine.global.__remoteFunctionUnpacker(name || undefined)),
    };
    return remote;
  };

  function shareable(
    hostId: number,
    initial: object,
    isWantedNow: boolean,
    decorateHost: object,
    decorateGuest: object,
  ): Copyable {
    const host = engines.find(({ id }) => id === hostId)!;
    let value: unknown;
    const make = () =>
      (value ??= host.global.__shareableHostUnpacker(
        behind(initial).to(host),
        behind(decorateHost).to(host),
      ));
    const self: Copyable = {
      to: (engine) =>
        engine === host
          ? make()
          : engine.global.__shareableGuestUnpacker(
              hostId,
              hold(self),
              behind(decorateGuest).to(engine),
            ),
    };
    if (isWantedNow) make();
    return self;
  }

  function synchronizable(initial: object) {
    const self = {
      value: behind(initial) as Copyable,
      to: (engine: Engine) => engine.global.__synchronizableUnpacker(hold(self)),
    };
    return self;
  }

  /** For packages that prepare their values in the older way. */
  function anything(home: Engine, value: any, viewSource?: object): Copyable {
    if (value === null || (typeof value !== 'object' && typeof value !== 'function')) {
      return same(value);
    }
    if (value.__workletHash !== undefined) return worklet(value);
    if (value.__init !== undefined) return initializer(value);
    if (typeof value === 'function') return remoteFunction(home, value, value.name);
    return Array.isArray(value) ? list(value) : record(value, false, viewSource);
  }

  return {
    hold,
    behind,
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

export type Copies = ReturnType<typeof createCopies>;
