export type CapabilityGroup = 'internal' | 'beta' | 'dev';

export type CapabilityOptions = {
  /** The users for whom the flag is on by default. No user belongs to "dev", so such a flag needs an override. */
  defaultOnFor: 'all' | CapabilityGroup[];
  reportsToBackend?: boolean;
  /** Overrides some options on one platform. The keys are "android" and "ios". */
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

/** The app's feature flags, in the order of the developer menu and of the header sent to the service. */
export const Capabilities = createCapabilitiesRegistry({
  defaultOnFor: ['internal', 'beta', 'dev'],
})
  // Users can mention each other in the comments of a post that is open in full screen.
  .register('mention-expanded-post', { defaultOnFor: 'all' })
  .register('postDrafts', { defaultOnFor: ['dev'] })
  // A button on the board that adds several posts in one step.
  .register('multiImageUpload', { defaultOnFor: [] })
  // Boards open as native boards instead of in the board's web page.
  .register('nativeSurface', { defaultOnFor: [] })
  .register('wallSettingsLayoutFormat', { defaultOnFor: ['dev'] })
  // Does nothing in the app itself, but the app reports it to the service.
  .register('appOpenInMap', { defaultOnFor: 'all', reportsToBackend: true })
  // Users sign in through the browser.
  .register('webLogin', { defaultOnFor: 'all' })
  .register('widePosts', { defaultOnFor: ['internal'] })
  .build();

export type CapabilityName = keyof typeof Capabilities;
