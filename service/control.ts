import type { IncomingHttpHeaders } from 'node:http';

export type LoggedRequest = {
  method: string;
  host: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** Undefined until the reply is sent. Stays undefined if the connection is dropped. */
  status?: number;
};

/** A fault that tests cause on purpose. In `host` and `path`, `*` matches any text. */
export type Fault = {
  method?: string;
  host?: string;
  path?: string;
  /** If any of these four fields is set, the gateway replies with them instead of calling the route. */
  status?: number;
  json?: unknown;
  text?: string;
  redirect?: string;
  /** How long to wait before handling the request, in milliseconds. */
  delay?: number;
  /** The request isn't handled until this promise resolves. */
  until?: Promise<unknown>;
  /** When to close the connection: "request" before the request is handled, "reply" before the reply is sent. */
  drop?: 'request' | 'reply';
  /** Whether only the first half of an uploaded chunk arrives. */
  half?: boolean;
  /** How many requests are affected. Defaults to all. */
  times?: number;
};

const matches = (pattern: string | undefined, text: string) =>
  pattern === undefined ||
  new RegExp(`^${pattern.replace(/[.+?^$(){}|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`).test(text);

/** Lets tests read the logged requests, cause faults and change settings while the service is running. */
export class Control {
  log: LoggedRequest[] = [];
  pingStatus = 200;
  versionStatus = 'current';
  /** When a board's web page first contacts the app: immediately, after three seconds, or never. */
  boardPageContact: 'prompt' | 'late' | 'silent' = 'prompt';
  private faults: Fault[] = [];

  constructor(
    private resetData: (hasManyBoards: boolean) => void,
    /** Invalidates all access tokens. */
    readonly endSessions: () => void,
  ) {}

  /**
   * Restores the initial data and settings. `hasManyBoards` also creates 2,000 boards for the user "victor", which
   * takes a moment.
   */
  reset = ({ hasManyBoards = false } = {}) => {
    this.resetData(hasManyBoards);
    this.log = [];
    this.clearFaults();
    this.pingStatus = 200;
    this.versionStatus = 'current';
    this.boardPageContact = 'prompt';
  };

  addFault = (fault: Fault) => {
    this.faults.push({ ...fault });
  };

  clearFaults = () => {
    this.faults = [];
  };

  /** Delays the matching requests until the returned function is called. */
  hold(fault: Fault): () => void {
    let release = () => {};
    this.addFault({ ...fault, until: new Promise<void>((resolve) => (release = resolve)) });
    return release;
  }

  consumeFault({ method, host, path }: { method: string; host: string; path: string }) {
    const fault = this.faults.find(
      (one) =>
        one.times !== 0 &&
        (one.method ?? method).toUpperCase() === method &&
        matches(one.host, host) &&
        matches(one.path, path),
    );
    if (fault?.times) fault.times -= 1;
    return fault;
  }
}
