import { configuration } from '@/platform/configuration';
import { readRemoteValue, type RemoteValue, type RemoteValueKind } from './remoteConfig';

type Defaults = Record<string, RemoteValue>;

/** Returns values from the remote configuration, or the registered defaults for missing ones. */
export class RemoteConfigRegistry<Config extends Defaults = Record<never, RemoteValue>> {
  constructor(readonly defaultConfig = {} as Config) {}

  register = <More extends Defaults>(more: More) =>
    new RemoteConfigRegistry<Config & More>({ ...this.defaultConfig, ...more });

  get = <Key extends keyof Config & string>(key: Key): Config[Key] => {
    const fallback = this.defaultConfig[key];
    return (readRemoteValue(key, typeof fallback as RemoteValueKind) ?? fallback) as Config[Key];
  };
}

// The timestamp in the path bypasses caches so that each launch of the app loads the current version of the editor's
// page.
const editorPath = (editor: string) => `/static/${Date.now()}/mobile_app/${editor}`;

export const remoteConfigRegistry = new RemoteConfigRegistry().register({
  post_modal_editor_host: configuration.staticHost,
  post_modal_editor_path: editorPath('editor_v2'),
  post_modal_editor_path_v3: editorPath('editor_v3'),
});
