import { z } from 'zod';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { Refusal, getRefusalReason } from '@/core/refusal';
import type { UploadTask } from './uploadTask';

const uploadAttributesSchema = z.object({
  resumable: z.boolean().catch(false),
  /** The URL that starts a resumable upload. */
  signed_init_url: z.string().optional().catch(undefined),
  /** The URL for uploading the whole file in a single request. */
  url: z.string().optional().catch(undefined),
  /** The form's fields, in the order in which they must be sent. */
  fields: z.record(z.string(), z.unknown()),
});

export type UploadAttributes = z.infer<typeof uploadAttributesSchema>;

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
  const reply = await fetchAndRead(address, { headers, signal }, (response) => response.json());
  const refusal = getRefusalReason(reply);
  if (refusal) throw new Refusal(refusal);
  return uploadAttributesSchema.parse(reply);
}

/** Returns the uploaded file's URL. If the reply has no URL, the file wasn't stored, so this throws an error. */
export function getUploadedUrl(reply: unknown): string {
  const { url } = Object(reply);
  if (typeof url === 'string' && url) return url;
  const refusal = getRefusalReason(reply);
  throw refusal ? new Refusal(refusal) : new Error('The service returned no URL for the file');
}
