import { z } from 'zod';
import { exchange } from '@/core/connection/exchange';
import { Refusal, refusalOf } from '@/core/refusal';
import type { UploadTask } from './uploadTask';

const uploadAttributesSchema = z.object({
  resumable: z.boolean().catch(false),
  /** Where a resumable upload begins. */
  signed_init_url: z.string().optional().catch(undefined),
  /** Where a form with the whole file goes. */
  url: z.string().optional().catch(undefined),
  /** What the form carries, in this order. */
  fields: z.record(z.string(), z.unknown()),
});

export type UploadAttributes = z.infer<typeof uploadAttributesSchema>;

/** Asks the service where the file may go. */
export async function getUploadAttributes(
  { service, file, options, signal }: UploadTask,
  resumable: boolean,
): Promise<UploadAttributes> {
  const { maxFileSize, title } = options;
  const query = new URLSearchParams({
    resumable: String(resumable),
    fileSize: String(file.size),
    filename: file.name,
    contentType: file.type,
    ...(maxFileSize !== undefined && { maxFileSize: String(maxFileSize) }),
    ...(title !== undefined && { title }),
  });
  const address = `${service.address()}/media/upload_attributes.json?${query}`;
  const headers = { ...service.headers(), Accept: 'application/json' };
  const reply = await exchange(address, { headers, signal }, (response) => response.json());
  const refusal = refusalOf(reply);
  if (refusal) throw new Refusal(refusal);
  return uploadAttributesSchema.parse(reply);
}

/** The address under which the service has stored the file. Without one it has not. */
export function uploadedUrlIn(reply: any): string {
  if (typeof reply?.url === 'string' && reply.url) return reply.url;
  const refusal = refusalOf(reply);
  throw refusal ? new Refusal(refusal) : new Error('The service gave no address for the file');
}
