import vm from 'node:vm';

// Hermes, the JavaScript engine on phones, lacks parts of `Intl` and other features of Node. Remove them here so that
// code that needs them fails as it would on a phone.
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

export function createEngine() {
  const context = vm.createContext({});
  vm.runInContext(`{${limits}}`, context);
  return { context, global: vm.runInContext('globalThis', context) };
}
