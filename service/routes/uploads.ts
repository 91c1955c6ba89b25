import path from 'node:path';
import { requireUser } from '../access';
import { type Data, createSecret, type Upload } from '../data/data';
import { jsonReply, notFoundReply, Reply } from '../replies';
import type { Router } from '../router';

/** Uploads are stored on a third-party host, which must never receive an access token. */
export const storageHost = 'upload-storage.test';

export const maxUploadSize = 262_144_000;

/** Returns a file name without its path, and without characters that have a special meaning in URLs. */
export const sanitizeFileName = (name: string) =>
  path.posix.basename(name.replaceAll('\\', '/')).replace(/[^\w.-]+/g, '_') || 'file';

export function uploadRoutes(router: Router, data: Data) {
  router.post('/uploads', (request) => {
    const user = requireUser(data, request);
    const form = request.body ?? {};
    const file = Object.values(form).find((value) => value instanceof File) as File | undefined;
    if (!file) return jsonReply(422, { error: 'The file is missing.' });
    if (file.size > Math.min(maxUploadSize, Number(form.max_file_size) || maxUploadSize)) {
      return jsonReply(413, { error: 'The file is too large.' });
    }
    return saveUploadedFile(data, user.id, file);
  });
  router.get('/uploads/{id}/{name}', ({ params: { id = '' } }) => {
    const upload = data.uploads.get(id);
    if (!upload) return notFoundReply;
    // Behind the gateway, uploaded files have the same origin as the app, so they must not run scripts.
    const headers = { 'content-type': upload.type, 'content-security-policy': "script-src 'none'" };
    return new Reply(200, headers, upload.content);
  });
}

export async function saveUploadedFile(data: Data, userId: number, file: File) {
  const type = file.type || 'application/octet-stream';
  const content = Buffer.from(await file.arrayBuffer());
  return saveUpload(data, { name: sanitizeFileName(file.name), type, userId, content });
}

export function saveUpload(data: Data, upload: Upload) {
  const id = createSecret().slice(0, 16);
  data.uploads.set(id, upload);
  return { url: `https://${storageHost}/uploads/${id}/${upload.name}` };
}
