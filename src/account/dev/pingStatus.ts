/**
 * Models the outcome of pinging a server and describes it in a line of text, with `lastPing` in
 * milliseconds.
 */
export type PingStatus =
  | { kind: 'pinging' }
  | { kind: 'stable'; lastPing: number }
  | { kind: 'unreachable'; error?: unknown };

export function getPingDetail(status: PingStatus, rootHostName: string, now: number): string {
  switch (status.kind) {
    case 'pinging':
      return `Attempting to ping ${rootHostName}…`;
    case 'stable': {
      // `now` can lag behind `lastPing`, so negative differences become 0. A difference of 1600 ms
      // rounds to 2 seconds.
      const seconds = Math.max(0, Math.round((now - status.lastPing) / 1000));
      return `Last ping ${seconds} second${seconds === 1 ? '' : 's'} ago.`;
    }
    case 'unreachable':
      return status.error === undefined
        ? `Last ping to ${rootHostName} failed.`
        : `Error: ${String(status.error)}`;
  }
}
