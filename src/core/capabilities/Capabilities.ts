export type CapabilityGroup = 'internal' | 'beta' | 'dev';

export type CapabilityOptions = {
  /** Whose flag is on unless somebody decided otherwise. "dev" is nobody: only an override helps. */
  defaultOnFor: 'all' | CapabilityGroup[];
  /** Whether the service is told when the flag is on. */
  reportsToBackend?: boolean;
  /** By system name, "android" or "ios": what differs there. */
  platformSpecificOptions?: Record<string, Partial<CapabilityOptions>>;
};

/** A value: registering a flag gives a new registry. */
class CapabilitiesRegistry<Name extends string = never> {
  constructor(
    private readonly defaultOptions: CapabilityOptions,
    private readonly capabilities = {} as Record<Name, CapabilityOptions>,
  ) {}

  register<New extends string>(name: New, options: Partial<CapabilityOptions> = {}) {
    return new CapabilitiesRegistry<Name | New>(this.defaultOptions, {
      ...this.capabilities,
      [name]: { ...this.defaultOptions, ...options },
    } as Record<Name | New, CapabilityOptions>);
  }

  build = () => this.capabilities;
}

export const createCapabilitiesRegistry = (defaultOptions: CapabilityOptions) =>
  new CapabilitiesRegistry(defaultOptions);

/** The app's feature flags, in the order in which the developer menu and the service see them. */
export const Capabilities = createCapabilitiesRegistry({
  defaultOnFor: ['internal', 'beta', 'dev'],
})
  // Mentions in the comments of the expanded post.
  .register('mention-expanded-post', { defaultOnFor: 'all' })
  .register('postDrafts', { defaultOnFor: ['dev'] })
  // A button on the board that adds several posts at once.
  .register('multiImageUpload', { defaultOnFor: [] })
  // Boards open in the native board screen instead of the web board page.
  .register('nativeSurface', { defaultOnFor: [] })
  .register('wallSettingsLayoutFormat', { defaultOnFor: ['dev'] })
  // Switches nothing here; the service wants to know it.
  .register('appOpenInMap', { defaultOnFor: 'all', reportsToBackend: true })
  // Signing in happens in the browser.
  .register('webLogin', { defaultOnFor: 'all' })
  .register('widePosts', { defaultOnFor: ['internal'] })
  .build();

export type CapabilityName = keyof typeof Capabilities;
