/** What a route answers when it is more than a plain value, which is sent as JSON. */
export class Reply {
  constructor(
    readonly status: number,
    readonly headers: Record<string, string>,
    readonly body: string | Buffer = '',
  ) {}
}

export const json = (status: number, value: unknown) =>
  new Reply(status, { 'content-type': 'application/json; charset=utf-8' }, JSON.stringify(value));

export const bytes = (type: string, body: Buffer) => new Reply(200, { 'content-type': type }, body);

export const notFoundPage = new Reply(
  404,
  { 'content-type': 'text/plain; charset=utf-8' },
  'Not found',
);

/** Sends the browser on; the gateway turns a served host's address into its own form. */
export const redirect = (address: string) => new Reply(303, { location: address });

/** Thrown where a route cannot go on: the reply that the caller gets instead. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly value: unknown,
  ) {
    super(`refused with ${status}`);
  }
}
