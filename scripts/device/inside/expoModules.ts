import type { ExpoMembers } from '../natives/natives';
import { applicationModules } from './expo/applicationModules';
import { audioModule } from './expo/audio';
import { browserModules } from './expo/browser';
import { databaseModule } from './expo/database';
import { createFileSystem } from './expo/files';
import { notificationModules } from './expo/notifications';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expo/objects';
import { requestModule } from './expo/requests';
import { secretModules } from './expo/secrets';
import { shareModule } from './expo/sharing';
import type { HostFunctions, PhoneSettings } from './hostFunctions';
import { getExpoCallError } from './callErrors';
import type { Report } from './report';
import type { Runtime } from './runtime';

/**
 * The functions and properties that the simulated phone implements, by module. All other functions return `null`, or
 * grant the requested permission.
 */
export type Implementations = Record<string, Record<string, any>>;

export type ExpoContext = {
  outside: HostFunctions;
  settings: PhoneSettings;
  report: Report;
  runtime: Runtime;
};

export function installExpoModules(phone: ExpoContext) {
  const { settings, report } = phone;
  const files = createFileSystem(phone.outside);
  const implementations: Implementations = {
    ...applicationModules(settings),
    ...browserModules(phone),
    ...notificationModules(report),
    ...secretModules(phone.outside),
    ExpoAudio: audioModule(files.write),
    FileSystem: files.module,
    ExpoSQLite: databaseModule(report),
    ShareExtension: shareModule(phone.runtime),
    ExpoFetchModule: requestModule(phone.outside),
  };

  const modules: Record<string, unknown> = {};
  for (const [name, definition] of Object.entries(settings.natives.expo)) {
    const own = implementations[name] ?? {};
    const module: any = new NativeModule();
    addMembers(module, definition, own, name, report);
    for (const [className, members] of Object.entries(definition.classes)) {
      const Own = own[className] ?? class extends SharedObject {};
      addMembers(Own.prototype, members, Own.prototype, `${name}.${className}`, report);
      module[className] = Own;
    }
    module.ViewPrototypes = Object.fromEntries(
      definition.views.map((view) => {
        const key = definition.views.length > 1 ? `${name}_${view.name}` : name;
        return [key, addMembers({}, view, {}, key, report)];
      }),
    );
    modules[name] = reportMissingFunctions(module, name, report);
  }

  Object.assign(globalThis, {
    expo: {
      modules,
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef,
      getViewConfig(module: string, name?: string) {
        const views = settings.natives.expo[module]?.views ?? [];
        const view = name ? views.find((one) => one.name === name) : views[0];
        if (!view) return null;
        const events = view.events.map((event) => [
          event.replace(/^on/, 'top'),
          { registrationName: event },
        ]);
        return {
          validAttributes: Object.fromEntries(view.props.map((prop) => [prop, true])),
          directEventTypes: Object.fromEntries(events),
        };
      },
      uuidv4,
      uuidv5: uuidv4,
      reloadAppAsync: async () => {},
    },
  });
  return { files };
}

/**
 * Reports functions that the app uses but the module doesn't have. Checks only names that end with "Async" or "Sync",
 * because packages also look for constants that exist only on other systems.
 */
function reportMissingFunctions(module: object, label: string, report: Report) {
  return new Proxy(module, {
    get(target, name) {
      if (/(As|S)ync$/.test(String(name)) && !(name in target)) {
        report.add(`${label} has no function ${String(name)}`);
      }
      return Reflect.get(target, name);
    },
  });
}

const uuidv4 = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
    Math.floor(Math.random() * 16).toString(16),
  );

const grantedPermission = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };

/** Gives an object the functions and properties that the module's Kotlin source defines. */
function addMembers(
  target: any,
  { functions, properties }: ExpoMembers,
  implementations: Record<string, any>,
  label: string,
  report: Report,
) {
  for (const [name, { isAsync, takes }] of Object.entries(functions)) {
    const defaultValue = name.endsWith('PermissionsAsync') ? grantedPermission : null;
    const implementation =
      implementations[name] ?? (() => (isAsync ? Promise.resolve(defaultValue) : defaultValue));
    const value = function (this: unknown, ...args: unknown[]) {
      const callError = takes && getExpoCallError(takes, args);
      if (callError) report.add(`${label}.${name} ${callError}`);
      return implementation.apply(this, args);
    };
    Object.defineProperty(target, name, {
      value,
      configurable: true,
      enumerable: true,
      writable: true,
    });
  }
  // `readDefinition` misses some constants in the Kotlin source, so also add those that the simulated phone implements.
  const constants = Object.keys(implementations).filter(
    (name) => typeof implementations[name] !== 'function',
  );
  for (const name of [...properties, ...constants]) {
    if (!(name in target)) target[name] = implementations[name] ?? null;
  }
  return target;
}
