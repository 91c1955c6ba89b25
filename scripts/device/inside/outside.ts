import type { Natives } from '../natives/natives';

/** The functions that Node provides to the code in the app's engine, because the engine itself has none of them. */
export type Outside = {
  /** `Settings` as JSON, because objects from another engine wouldn't be recognised as objects. */
  settings: string;
  log: (level: number, text: string) => void;
  now: () => number;
  delay: (run: () => void, ms: number) => unknown;
  undelay: (timer: any) => void;
  /** Creates another engine, for animations. */
  createEngine: () => any;
  encode: (text: string) => Uint8Array;
  decode: (bytes: Uint8Array) => string;
  digest: (algorithm: string, text: string, encoding: string) => string;
  randomBytes: (length: number) => Uint8Array;
  request: (request: HttpRequest, done: (reply: HttpReply) => void) => void;
  /** Opens a page in the browser. If the user signs in there, `follow` gets the link back to the app. */
  browse: (address: string, follow: (link: string) => void) => void;
};

export type Settings = {
  natives: Natives;
  /** The app's Expo configuration. */
  app: any;
  /** The available font families: those in the native project, and later also those that the app loads. */
  fonts: string[];
  /** In points. */
  window: { width: number; height: number };
};

export type HttpRequest = {
  method: string;
  url: string;
  headers: [name: string, value: string][];
  redirect?: RequestRedirect;
  body?: string | Uint8Array;
  parts?: FormPart[];
};

export type FormPart = {
  fieldName: string;
  headers: Record<string, string>;
  content: string | Uint8Array;
};

export type HttpReply =
  | { error: string }
  | { status: number; url: string; headers: [string, string][]; bytes: Uint8Array };
