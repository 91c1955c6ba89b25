import type { NativeMethods, PlainType } from '../natives/natives';
import type { ExpoContext } from './expoModules';
import { getCallError } from './callErrors';
import type { Report } from './report';
import { crashReporterModule } from './reactNative/crashReporterModule';
import { deviceModules } from './reactNative/deviceModules';
import { engineModules } from './reactNative/engineModules';
import { fileTransferModule } from './reactNative/fileTransferModule';
import { networkModules } from './reactNative/networkModules';
import type { Views } from './views';

export type Modules = Record<string, Record<string, any>>;

export type ReactNativeContext = ExpoContext & {
  views: Views;
  files: {
    read: (address: string) => Uint8Array;
    write: (address: string, content: string) => void;
  };
};

/**
 * Installs the native modules of React Native, and of packages that use the same kind of modules. Functions that aren't
 * implemented here return an empty value, such as 0 for a number.
 */
export function installReactNativeModules(phone: ReactNativeContext, animations: Modules) {
  const { settings, report } = phone;
  const implementations: Modules = {
    ...deviceModules(phone),
    ...engineModules(phone),
    ...networkModules(phone),
    ...crashReporterModule(phone),
    ...fileTransferModule(phone),
    ...animations,
  };
  const modules: Modules = {};
  const getModule = (name: string) => {
    const methods = settings.natives.modules[name];
    // Don't report a missing module, because JavaScript also looks for modules that only some phones have.
    if (!methods && !implementations[name]) return null;
    return (modules[name] ??= {
      ...createModule(name, methods ?? {}, implementations[name] ?? {}, report),
    });
  };
  Object.assign(globalThis, {
    __turboModuleProxy: getModule,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => getModule(String(name)) }),
  });
}

function createModule(
  module: string,
  methods: NativeMethods,
  implementations: Modules[string],
  report: Report,
) {
  const checkedMethods = Object.entries(methods).map(([name, { takes, returns }]) => {
    const implementation = implementations[name] ?? (() => emptyValue(returns));
    // Don't check the arguments of C++ modules, which are less strict.
    if (module.endsWith('Cxx')) return [name, implementation];
    const checked = (...args: unknown[]) => {
      const callError = getCallError(takes, args);
      if (callError) report.add(`${module}.${name} ${callError}`);
      return implementation(...args);
    };
    return [name, checked];
  });
  return { ...implementations, ...Object.fromEntries(checkedMethods) };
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
