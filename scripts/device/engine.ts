import vm from 'node:vm';

// React Native's engine knows three parts of Intl and lacks some of what Node has. Code that needs more fails here too.
const limits = `
  const known = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];
  for (const name of Object.getOwnPropertyNames(Intl)) if (!known.includes(name)) delete Intl[name];
  for (const list of [Array, Object.getPrototypeOf(Uint8Array)]) delete list.prototype.toSorted;
  for (const name of ['Atomics', 'FinalizationRegistry', 'SharedArrayBuffer', 'WebAssembly', 'console']) {
    delete globalThis[name];
  }
  globalThis.HermesInternal = {
    hasPromise: () => true,
    enablePromiseRejectionTracker() {},
    getRuntimeProperties: () => ({}),
  };
`;

/** A script engine as bare as the phone's. */
export function createEngine() {
  const context = vm.createContext({});
  vm.runInContext(`{${limits}}`, context);
  return { context, global: vm.runInContext('globalThis', context) };
}
