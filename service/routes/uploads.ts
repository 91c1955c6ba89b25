import path from 'node:path';
import { requirePerson } from '../access';
import { type Data, secret, type Upload } from '../data/data';
import { json, notFoundPage, Reply } from '../replies';
import type { Router } from '../router';

/** The files lie on somebody else's host, which must never see a token. */
export const storageHost = 'upload-storage.test';

export const largestUpload = 262_144_000;

/** The last piece of a name, with nothing in it that means something in an address. */
export const cleanName = (name: string) =>
  path.posix.basename(name.replaceAll('\\', '/')).replace(/[^\w.-]+/g, '_') || 'file';

export function uploadRoutes(router: Router, data: Data) {
  router.post('/uploads', (request) => {
    const person = requirePerson(data, request);
    const form = request.body ?? {};
    const file = Object.values(form).find((value) => value instanceof File) as File | undefined;
    if (!file) return json(422, { error: 'The file is missing.' });
    if (file.size > Math.min(largestUpload, Number(form.max_file_size) || largestUpload)) {
      return json(413, { error: 'The file is too large.' });
    }
    return storeUpload(data, person.id, file);
  });
  router.get('/uploads/{id}/{name}', ({ params: { id = '' } }) => {
    const upload = data.uploads.get(id);
    if (!upload) return notFoundPage;
    // All hosts share the app's origin here, so nothing that was uploaded may run as script.
    const headers = { 'content-type': upload.type, 'content-security-policy': "script-src 'none'" };
    return new Reply(200, headers, upload.content);
  });
}

export async function storeUpload(data: Data, userId: number, file: File) {
  const type = file.type || 'application/octet-stream';
  const content = Buffer.from(await file.arrayBuffer());
  return keepUpload(data, { name: cleanName(file.name), type, userId, content });
}

export function keepUpload(data: Data, upload: Upload) {
  const id = secret().slice(0, 16);
  data.uploads.set(id, upload);
  return { url: `https://${storageHost}/uploads/${id}/${upload.name}` };
}
