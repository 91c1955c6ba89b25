/** Routes return a `Reply` to set the status or headers. Any other value that they return is sent as JSON. */
export class Reply {
  constructor(
    readonly status: number,
    readonly headers: Record<string, string>,
    readonly body: string | Buffer = '',
  ) {}
}

export const jsonReply = (status: number, value: unknown) =>
  new Reply(status, { 'content-type': 'application/json; charset=utf-8' }, JSON.stringify(value));

export const binaryReply = (type: string, body: Buffer) =>
  new Reply(200, { 'content-type': type }, body);

export const notFoundReply = new Reply(
  404,
  { 'content-type': 'text/plain; charset=utf-8' },
  'Not found',
);

/** Redirects the browser to a real URL, which the gateway converts to one of its own. */
export const redirect = (address: string) => new Reply(303, { location: address });

/** Routes throw this error to refuse a request. `value` is sent as JSON. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly value: unknown,
  ) {
    super(`refused with ${status}`);
  }
}
