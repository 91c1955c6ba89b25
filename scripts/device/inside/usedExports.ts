/**
 * Returns the exports of the given modules that the app hasn't used yet, including functions inside exported objects.
 * The set shrinks while the app runs, because bundled code reads an export each time it uses it.
 */
export function watchExports(names: Record<number, string>) {
  const unused = new Set<string>();

  function watched(owner: string, members: object): object {
    const inner = new Map<PropertyKey, object>();
    for (const [name, value] of Object.entries(members)) {
      unused.add(`${owner}.${name}`);
      if (holdsFunctions(value)) inner.set(name, watched(`${owner}.${name}`, value));
    }
    return new Proxy(members, {
      get(target, name) {
        unused.delete(`${owner}.${String(name)}`);
        return inner.get(name) ?? Reflect.get(target, name);
      },
    });
  }

  type Factory = (...parts: any[]) => void;
  type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;
  let define: Define;
  Object.defineProperty(globalThis, '__d', {
    configurable: true,
    get:
      (): Define =>
      (factory, id, ...rest) => {
        const watching: Factory = (...parts) => {
          factory(...parts);
          const module = parts[4];
          module.exports = watched(names[id]!, module.exports);
        };
        define(id in names ? watching : factory, id, ...rest);
      },
    set: (original: Define) => void (define = original),
  });
  return unused;
}

const holdsFunctions = (value: unknown): value is object =>
  Object.prototype.toString.call(value) === '[object Object]' &&
  Object.getPrototypeOf(value) === Object.prototype &&
  Object.values(value as object).some((member) => typeof member === 'function');
