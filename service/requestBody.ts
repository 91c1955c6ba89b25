import type { IncomingMessage } from 'node:http';

async function readBytes(message: IncomingMessage): Promise<Buffer> {
  const pieces: Buffer[] = [];
  for await (const piece of message) pieces.push(piece);
  return Buffer.concat(pieces);
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Parses a request's body according to its content type. Returns malformed JSON or form data as text, which the route
 * then refuses.
 */
export async function readBody(message: IncomingMessage): Promise<unknown> {
  const body = await readBytes(message);
  if (body.length === 0) return undefined;
  const type = message.headers['content-type'] ?? '';
  if (message.headers['content-range']) return body; // This is a part of a file, so its type doesn't matter.
  if (type.includes('json')) return parseJson(body.toString());
  if (type.includes('urlencoded')) return Object.fromEntries(new URLSearchParams(body.toString()));
  if (type.includes('multipart/form-data')) {
    try {
      const response = new Response(new Uint8Array(body), { headers: { 'content-type': type } });
      // Convert the type, because React Native's `FormData` type replaces Node's here and isn't iterable.
      const form = (await response.formData()) as unknown as Iterable<[string, unknown]>;
      return Object.fromEntries(form);
    } catch {
      return body.toString('latin1');
    }
  }
  return type.startsWith('text/') ? body.toString() : body;
}

/** Prepares a body for the log. Replaces the content of each file with its name, type and size. */
export function describeBody(body: unknown): unknown {
  if (Buffer.isBuffer(body)) return { size: body.length };
  if (body instanceof File) return { name: body.name, type: body.type, size: body.size };
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return body;
  return Object.fromEntries(
    Object.entries(body).map(([name, value]) => [
      name,
      value instanceof File ? describeBody(value) : value,
    ]),
  );
}
