/** What the native half of the installed packages offers, as plain data. */
export type Natives = {
  /** The toolkit's modules and those of packages in its style, by name. */
  modules: Record<string, NativeMethods>;
  /** The views that the toolkit and such packages bring. Some are asked for with "RCT" before their name. */
  views: string[];
  expo: Record<string, ExpoDefinition>;
  /** The toolkit's switches, as its releases set them. */
  switches: Record<string, boolean | number>;
};

export type NativeMethods = Record<string, { takes: PlainType[]; returns: PlainType }>;

/** What a value is, as far as a call can be refused for it. */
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

/** The members of a module, of a class that it hands out, or of a view. */
export type ExpoMembers = {
  functions: Record<string, { isAsync: boolean; takes?: string[] }>;
  properties: string[];
};

export type ExpoView = ExpoMembers & { name: string; props: string[]; events: string[] };

export type ExpoDefinition = ExpoMembers & {
  classes: Record<string, ExpoMembers>;
  views: ExpoView[];
};
