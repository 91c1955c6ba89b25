import type { IncomingHttpHeaders } from 'node:http';

export type LoggedRequest = {
  method: string;
  host: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** Absent while the reply is under way, and when the connection was dropped. */
  status?: number;
};

/** Something that goes wrong on purpose. In `host` and `path`, `*` stands for any text. */
export type Fault = {
  method?: string;
  host?: string;
  path?: string;
  /** With one of these four the route is not asked. */
  status?: number;
  json?: unknown;
  text?: string;
  /** An address to go on to. */
  redirect?: string;
  /** Milliseconds to wait first. */
  delay?: number;
  /** Waits until this is done. */
  until?: Promise<unknown>;
  /** Ends the connection: before the request is carried out, or after it, so that only the answer is lost. */
  drop?: 'request' | 'reply';
  /** Only the first half of a file's piece arrives. */
  half?: boolean;
  /** How many requests it meets; all of them when absent. */
  times?: number;
};

const matches = (pattern: string | undefined, text: string) =>
  pattern === undefined ||
  new RegExp(`^${pattern.replace(/[.+?^$(){}|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`).test(text);

/** The handle of tests on one running service. */
export class Control {
  log: LoggedRequest[] = [];
  pingStatus = 200;
  versionStatus = 'current';
  /** How a board's page meets the app: at once, after three seconds, or never. */
  boardPage: 'prompt' | 'late' | 'silent' = 'prompt';
  private faults: Fault[] = [];

  constructor(
    private resetData: (hasManyBoards: boolean) => void,
    /** Nobody is known any more by the token that they have. */
    readonly endSessions: () => void,
  ) {}

  /** Back to the start. With many boards, "victor" has 2,000 to scroll through, which takes a moment to make. */
  reset = ({ hasManyBoards = false } = {}) => {
    this.resetData(hasManyBoards);
    this.log = [];
    this.clearFaults();
    this.pingStatus = 200;
    this.versionStatus = 'current';
    this.boardPage = 'prompt';
  };

  addFault = (fault: Fault) => {
    this.faults.push({ ...fault });
  };

  clearFaults = () => {
    this.faults = [];
  };

  /** Lets these requests wait until the function that it returns is called. */
  hold(fault: Fault): () => void {
    let release = () => {};
    this.addFault({ ...fault, until: new Promise<void>((resolve) => (release = resolve)) });
    return release;
  }

  takeFault({ method, host, path }: { method: string; host: string; path: string }) {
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

  /** The same handle over http, below "/_control/". */
  answer(method: string, path: string, body: any): unknown {
    switch (`${method} ${path}`) {
      case 'GET log':
        return this.log;
      case 'DELETE log':
        this.log = [];
        return {};
      case 'POST reset':
        this.reset(body);
        return {};
      case 'POST faults':
        this.addFault(body);
        return {};
      case 'DELETE faults':
        this.clearFaults();
        return {};
      case 'PUT status':
        this.pingStatus = body.ping ?? this.pingStatus;
        this.versionStatus = body.version ?? this.versionStatus;
        this.boardPage = body.boardPage ?? this.boardPage;
        return {};
      default:
        return undefined;
    }
  }
}
