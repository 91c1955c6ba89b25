import type { Natives } from '../natives/natives';

/** What the phone's half gets from Node, since its own engine has none of it. */
export type Outside = {
  /** `Settings` as JSON text: objects of another engine would not count as such. */
  settings: string;
  log: (level: number, text: string) => void;
  now: () => number;
  delay: (run: () => void, ms: number) => unknown;
  undelay: (timer: any) => void;
  /** Another engine, for animations. */
  createEngine: () => any;
  encode: (text: string) => Uint8Array;
  decode: (bytes: Uint8Array) => string;
  digest: (algorithm: string, text: string, encoding: string) => string;
  randomBytes: (length: number) => Uint8Array;
  request: (request: HttpRequest, done: (reply: HttpReply) => void) => void;
  /** Opens a page in the browser. If somebody signs in there, a link leads back to the app. */
  browse: (address: string, follow: (link: string) => void) => void;
};

export type Settings = {
  natives: Natives;
  /** The app's configuration. */
  app: any;
  /** The families that texts can have: those in the native project, then also those that the app loads. */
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
