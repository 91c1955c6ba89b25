import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';

const text = z.string().catch('');

/**
 * What a learning platform must be told to open a board as a tool of its own. The keys stay as the service writes them:
 * under these names no log shows the secret.
 */
const ToolRegistration = z.object({
  callback_url: text,
  consumer_key: text,
  shared_secret: text,
  icon_url: text,
  /** For everybody on this board, or for each on a copy of their own. */
  custom_parameters: z.object({ default: text, remake: text }).catch({ default: '', remake: '' }),
});
export type ToolRegistration = z.infer<typeof ToolRegistration>;

const Reply = z.object({ data: z.object({ attributes: ToolRegistration }) });

export const readToolRegistration = (reply: unknown): ToolRegistration =>
  Reply.parse(reply).data.attributes;

export const fetchToolRegistration = createRestRequestData<{ wallId: number }>({
  path: ({ wallId }) => `/api/1/walls/${wallId}/lti_info`,
});
