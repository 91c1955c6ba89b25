import type { Natives } from '../natives/natives';

/**
 * Functions of Node for the simulated phone. Its code runs in the app's JavaScript engine, which has no timers, network
 * or cryptography of its own.
 */
export type HostFunctions = {
  /** `PhoneSettings` as JSON, because the app's engine doesn't recognise objects that Node has created. */
  settings: string;
  log: (level: number, text: string) => void;
  now: () => number;
  delay: (run: () => void, ms: number) => unknown;
  undelay: (timer: any) => void;
  /** Creates the separate engine in which animations run. */
  createEngine: () => any;
  encode: (text: string) => Uint8Array;
  decode: (bytes: Uint8Array) => string;
  digest: (algorithm: string, text: string, encoding: string) => string;
  randomBytes: (length: number) => Uint8Array;
  request: (request: HttpRequest, done: (reply: HttpReply) => void) => void;
  /** Opens a page in the browser. If the user signs in there, calls `follow` with the link back to the app. */
  browse: (address: string, follow: (link: string) => void) => void;
};

export type PhoneSettings = {
  natives: Natives;
  /** The app's Expo configuration. */
  app: any;
  /** The font families in the native project. */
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
