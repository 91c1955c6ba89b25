/** The native modules and views of the installed packages, as plain data. */
export type Natives = {
  /** The native modules of React Native, and of packages that use the same kind of modules. */
  modules: Record<string, NativeMethods>;
  /** The views of the same packages. JavaScript requests some of them with the prefix "RCT". */
  views: string[];
  expo: Record<string, ExpoDefinition>;
  /** The values that React Native's stable releases use for its feature flags. */
  featureFlags: Record<string, boolean | number>;
};

export type NativeMethods = Record<string, { takes: PlainType[]; returns: PlainType }>;

/** The type of a parameter or return value, only as detailed as native code checks it. */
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
