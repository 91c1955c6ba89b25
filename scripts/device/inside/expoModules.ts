import type { ExpoMembers } from '../natives/natives';
import { applicationFacts } from './expo/applicationFacts';
import { audioModule } from './expo/audio';
import { browserModules } from './expo/browser';
import { databaseModule } from './expo/database';
import { createFileSystem } from './expo/files';
import { notificationModules } from './expo/notifications';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expo/objects';
import { requestModule } from './expo/requests';
import { secretModules } from './expo/secrets';
import { shareModule } from './expo/sharing';
import type { Outside, Settings } from './outside';
import { refusalOfExpoCall } from './refusals';
import type { Report } from './report';
import type { Surroundings } from './surroundings';

/** What the phone answers, by module. Whatever is missing gives `null`. */
export type Answers = Record<string, Record<string, any>>;

export type ExpoPhone = {
  outside: Outside;
  settings: Settings;
  report: Report;
  surroundings: Surroundings;
};

export function installExpoModules(phone: ExpoPhone) {
  const { settings, report } = phone;
  const files = createFileSystem(phone.outside);
  const answers: Answers = {
    ...applicationFacts(settings),
    ...browserModules(phone),
    ...notificationModules(report),
    ...secretModules(phone.outside),
    ExpoAudio: audioModule(files.write),
    FileSystem: files.module,
    ExpoSQLite: databaseModule(report),
    ShareExtension: shareModule(phone.surroundings),
    ExpoFetchModule: requestModule(phone.outside),
  };

  const modules: Record<string, unknown> = {};
  for (const [name, definition] of Object.entries(settings.natives.expo)) {
    const own = answers[name] ?? {};
    const module: any = new NativeModule();
    offer(module, definition, own, name, report);
    for (const [className, members] of Object.entries(definition.classes)) {
      const Own = own[className] ?? class extends SharedObject {};
      offer(Own.prototype, members, Own.prototype, `${name}.${className}`, report);
      module[className] = Own;
    }
    module.ViewPrototypes = Object.fromEntries(
      definition.views.map((view) => {
        const key = definition.views.length > 1 ? `${name}_${view.name}` : name;
        return [key, offer({}, view, {}, key, report)];
      }),
    );
    modules[name] = strict(module, name, report);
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
 * Names the functions that the app asks for although the module has none of that name. Constants are left out: the
 * packages look for some that only other systems have.
 */
function strict(module: object, label: string, report: Report) {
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

/** The phone's owner says yes to everything. */
const allowed = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };

/** Gives an object the members that its Kotlin source defines, and no others. */
function offer(
  target: any,
  { functions, properties }: ExpoMembers,
  answers: Record<string, any>,
  label: string,
  report: Report,
) {
  for (const [name, { isAsync, takes }] of Object.entries(functions)) {
    const nothing = name.endsWith('PermissionsAsync') ? allowed : null;
    const answer = answers[name] ?? (() => (isAsync ? Promise.resolve(nothing) : nothing));
    const value = function (this: unknown, ...args: unknown[]) {
      const refusal = takes && refusalOfExpoCall(takes, args);
      if (refusal) report.add(`${label}.${name} ${refusal}`);
      return answer.apply(this, args);
    };
    Object.defineProperty(target, name, {
      value,
      configurable: true,
      enumerable: true,
      writable: true,
    });
  }
  // Some sources gather their constants elsewhere, so those answered here are added.
  const constants = Object.keys(answers).filter((name) => typeof answers[name] !== 'function');
  for (const name of [...properties, ...constants]) {
    if (!(name in target)) target[name] = answers[name] ?? null;
  }
  return target;
}
