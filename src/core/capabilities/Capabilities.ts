export type CapabilityGroup = 'internal' | 'beta' | 'dev';

export type CapabilityOptions = {
  /**
   * The users for whom the flag is on by default. No user is in the group "dev", so developers turn on its flags in the
   * developer menu.
   */
  defaultOnFor: 'all' | CapabilityGroup[];
  reportsToBackend?: boolean;
  /** Replaces the options above on one platform. The keys are "android" and "ios". */
  platformSpecificOptions?: Record<string, Partial<CapabilityOptions>>;
};

/** Immutable: registering a flag returns a new registry. */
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

/** The app's feature flags. The developer menu and the header sent to the service list them in this order. */
export const Capabilities = createCapabilitiesRegistry({
  defaultOnFor: ['internal', 'beta', 'dev'],
})
  // Lets users mention each other in the comments of a post that is open in full screen.
  .register('mention-expanded-post', { defaultOnFor: 'all' })
  .register('postDrafts', { defaultOnFor: ['dev'] })
  // Lets users pick several pictures with a long press on a board's post button, and creates a post for each.
  .register('multiImageUpload', { defaultOnFor: [] })
  // Opens boards in a native screen instead of as a web page.
  .register('nativeSurface', { defaultOnFor: [] })
  .register('wallSettingsLayoutFormat', { defaultOnFor: ['dev'] })
  // The app doesn't use this flag itself. It only reports it to the service.
  .register('appOpenInMap', { defaultOnFor: 'all', reportsToBackend: true })
  // Lets users sign in on the service's pages in the browser instead of on the app's own screens.
  .register('webLogin', { defaultOnFor: 'all' })
  .register('widePosts', { defaultOnFor: ['internal'] })
  .build();

export type CapabilityName = keyof typeof Capabilities;
