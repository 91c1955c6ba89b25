import type { z } from 'zod';

export type MessagePrototype<Payload = unknown> = {
  messageType: string;
  payloadType: z.ZodType<Payload>;
};

export const createMessagePrototype = <Payload>(prototype: MessagePrototype<Payload>) => prototype;
