import type { z } from 'zod';

/** A type of realtime message, and the schema of its payload. */
export type MessagePrototype<Payload = unknown> = {
  messageType: string;
  payloadType: z.ZodType<Payload>;
};

export const createMessagePrototype = <Payload>(prototype: MessagePrototype<Payload>) => prototype;
