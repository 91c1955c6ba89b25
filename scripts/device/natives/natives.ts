/** What the native code of the installed packages provides, as plain data. */
export type Natives = {
  /** The native modules of React Native, and of packages that use the same kind of modules, by name. */
  modules: Record<string, NativeMethods>;
  /**
   * The views of React Native and of such packages. React Native adds the prefix "RCT" when it requests some of them.
   */
  views: string[];
  expo: Record<string, ExpoDefinition>;
  /** React Native's feature flags, with their values in its releases. */
  featureFlags: Record<string, boolean | number>;
};

export type NativeMethods = Record<string, { takes: PlainType[]; returns: PlainType }>;

/** The type of a value, as precisely as native code checks it in a call. */
export type PlainType =
  | 'void'
  | 'null'
  | 'boolean'
  | 'string'
  | 'number'
  | 'array'
  | 'function'
  | 'anything'
  | { object: Record<string, PlainType> }
  | { promise: PlainType }
  | { optional: PlainType };

/** The members of a module, of one of its classes, or of a view. */
export type ExpoMembers = {
  functions: Record<string, { isAsync: boolean; takes?: string[] }>;
  properties: string[];
};

export type ExpoView = ExpoMembers & { name: string; props: string[]; events: string[] };

export type ExpoDefinition = ExpoMembers & {
  classes: Record<string, ExpoMembers>;
  views: ExpoView[];
};
