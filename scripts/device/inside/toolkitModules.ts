import type { NativeMethods, PlainType } from '../natives/natives';
import type { ExpoPhone } from './expoModules';
import { refusalOfCall } from './refusals';
import type { Report } from './report';
import { crashReporter } from './toolkit/crashReporter';
import { deviceFacts } from './toolkit/deviceFacts';
import { engineParts } from './toolkit/engineParts';
import { fileTransfers } from './toolkit/fileTransfers';
import { network } from './toolkit/network';
import type { Views } from './views';

export type Modules = Record<string, Record<string, any>>;

export type ToolkitPhone = ExpoPhone & {
  views: Views;
  files: {
    read: (address: string) => Uint8Array;
    write: (address: string, content: string) => void;
  };
};

/**
 * The modules of the toolkit and of packages in its style. Whatever has no answer here gives an empty value of the
 * kind that its spec names.
 */
export function installToolkitModules(phone: ToolkitPhone, animations: Modules) {
  const { settings, report } = phone;
  const answers: Modules = {
    ...deviceFacts(phone),
    ...engineParts(phone),
    ...network(phone),
    ...crashReporter(phone),
    ...fileTransfers(phone),
    ...animations,
  };
  const modules: Modules = {};
  const find = (name: string) => {
    const methods = settings.natives.modules[name];
    // The script asks for many that only some phones have.
    if (!methods && !answers[name]) return null;
    return (modules[name] ??= { ...offer(name, methods ?? {}, answers[name] ?? {}, report) });
  };
  Object.assign(globalThis, {
    __turboModuleProxy: find,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => find(String(name)) }),
  });
}

function offer(module: string, methods: NativeMethods, answers: Modules[string], report: Report) {
  const offered = Object.entries(methods).map(([name, { takes, returns }]) => {
    const answer = answers[name] ?? (() => emptyValue(returns));
    // Those in C++ are more forgiving.
    if (module.endsWith('Cxx')) return [name, answer];
    const checked = (...args: unknown[]) => {
      const refusal = refusalOfCall(takes, args);
      if (refusal) report.add(`${module}.${name} ${refusal}`);
      return answer(...args);
    };
    return [name, checked];
  });
  return { ...answers, ...Object.fromEntries(offered) };
}

function emptyValue(type: PlainType): unknown {
  if (typeof type !== 'object') {
    return { boolean: false, string: '', number: 0, array: [], anything: {} }[type as string];
  }
  if ('promise' in type) return Promise.resolve(emptyValue(type.promise));
  if ('optional' in type) return null;
  return Object.fromEntries(
    Object.entries(type.object).map(([name, inner]) => [name, emptyValue(inner)]),
  );
}
