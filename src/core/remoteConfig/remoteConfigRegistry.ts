import { configuration } from '@/platform/configuration';
import { readRemoteValue, type RemoteValue, type RemoteValueKind } from './remoteConfig';

type Defaults = Record<string, RemoteValue>;

/** Keys of remote configuration with the value that counts until another one is fetched. */
export class RemoteConfigRegistry<Config extends Defaults = Record<never, RemoteValue>> {
  constructor(readonly defaultConfig = {} as Config) {}

  register = <More extends Defaults>(more: More) =>
    new RemoteConfigRegistry<Config & More>({ ...this.defaultConfig, ...more });

  get = <Key extends keyof Config & string>(key: Key): Config[Key] => {
    const fallback = this.defaultConfig[key];
    return (readRemoteValue(key, typeof fallback as RemoteValueKind) ?? fallback) as Config[Key];
  };
}

// The time in the path gives each start of the app a fresh copy of the editor's page.
const editorPath = (editor: string) => `/static/${Date.now()}/mobile_app/${editor}`;

export const remoteConfigRegistry = new RemoteConfigRegistry().register({
  post_modal_editor_host: configuration.staticHost,
  post_modal_editor_path: editorPath('editor_v2'),
  post_modal_editor_path_v3: editorPath('editor_v3'),
});
