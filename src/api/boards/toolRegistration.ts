import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';

const text = z.string().catch('');

/**
 * The details that a learning platform needs to open a board as an external tool. Don't rename the keys: the app uses
 * their names to find secrets and remove them from its logs.
 */
const ToolRegistration = z.object({
  callback_url: text,
  consumer_key: text,
  shared_secret: text,
  icon_url: text,
  /**
   * The text to enter as "Custom parameters" in the learning platform. With `default`, all users work on the same
   * board. With `remake`, each user works on their own copy.
   */
  custom_parameters: z.object({ default: text, remake: text }).catch({ default: '', remake: '' }),
});
export type ToolRegistration = z.infer<typeof ToolRegistration>;

const Reply = z.object({ data: z.object({ attributes: ToolRegistration }) });

export const parseToolRegistration = (reply: unknown): ToolRegistration =>
  Reply.parse(reply).data.attributes;

export const fetchToolRegistration = createRestRequestData<{ wallId: number }>({
  path: ({ wallId }) => `/api/1/walls/${wallId}/lti_info`,
});
