import { requireUser } from '../access';
import { type Data, createSecret } from '../data/data';
import { jsonReply, notFoundReply, Reply } from '../replies';
import type { Router } from '../router';
import {
  sanitizeFileName,
  saveUpload,
  maxUploadSize,
  storageHost,
  saveUploadedFile,
} from './uploads';

const tooLarge = jsonReply(413, { error: 'The file is too large.' });

/** Receives uploaded files, either in a single form or in chunks, which let an interrupted upload resume. */
export function storageRoutes(router: Router, data: Data) {
  router.get('/media/upload_attributes.json', (request) => {
    const { id: userId } = requireUser(data, request);
    const { query, host } = request;
    const size = Number(query.get('fileSize'));
    const limit = Number(query.get('maxFileSize')) || maxUploadSize;
    if (size > limit) return tooLarge;

    const id = createSecret();
    const name = sanitizeFileName(query.get('filename') ?? '');
    const type = query.get('contentType') || 'application/octet-stream';
    const content = Buffer.alloc(size);
    data.uploadSessions.set(id, { name, type, userId, content, stored: 0 });
    return {
      resumable: query.get('resumable') === 'true',
      signed_init_url: `https://${storageHost}/sessions/${id}?signature=${createSecret()}`,
      url: `https://${storageHost}/forms/${id}`,
      fields: {
        key: `uploads/${id}`,
        uploader_id: userId,
        max_file_size: limit,
        postback_url: `https://${host}/media/postback`,
        completion_url: `https://${host}/media/uploads/${id}`,
        uploaded_url: `https://${storageHost}/uploads/${id}/${name}`,
      },
    };
  });
  router.post('/media/uploads/{id}', ({ params: { id = '' }, body }) => {
    const upload = data.uploadSessions.get(id);
    const isComplete = upload && upload.stored === upload.content.length;
    if (!isComplete || !body?.completeResumable)
      return jsonReply(422, { error: 'The file is not there.' });
    return saveUpload(data, upload);
  });

  router.get('/uploads/start', (request) => {
    const user = requireUser(data, request);
    const key = `uploads/${createSecret()}`;
    return {
      url: `https://${storageHost}/forms`,
      key,
      fields: {
        uploader_id: String(user.id),
        app_id: '1',
        transcode: 'true',
        max_file_size: String(maxUploadSize),
        key,
      },
    };
  });

  const storage = router.on(storageHost);
  storage.post('/forms', ({ body }) => {
    const file = Object.values(body ?? {}).find((value) => value instanceof File);
    const uploader = data.users.find(({ id }) => id === Number(body?.uploader_id));
    if (!file || !uploader) return jsonReply(422, { error: 'A file is missing.' });
    if (file.size > Number(body.max_file_size)) return tooLarge;
    return saveUploadedFile(data, uploader.id, file);
  });
  storage.post('/sessions/{id}', ({ path, params: { id = '' }, headers }) => {
    if (!data.uploadSessions.has(id)) return notFoundReply;
    if (headers['x-goog-resumable'] !== 'start') return jsonReply(400, {});
    return new Reply(201, {
      location: `https://${storageHost}${path}?upload_id=${createSecret()}`,
    });
  });
  storage.put('/sessions/{id}', ({ params: { id = '' }, headers, body }) => {
    const session = data.uploadSessions.get(id);
    if (!session) return notFoundReply;
    const { content } = session;
    const [, start] = /^bytes (\d+)-/.exec(headers['content-range'] ?? '') ?? [];
    // A chunk can repeat bytes that are already stored, but must not leave a gap.
    if (start && Number(start) <= session.stored) {
      session.stored = Math.max(session.stored, Number(start) + body.copy(content, Number(start)));
    }
    if (session.stored === content.length) return new Reply(200, {});
    return new Reply(308, session.stored > 0 ? { range: `bytes=0-${session.stored - 1}` } : {});
  });
  storage.post('/forms/{id}', ({ params: { id = '' }, body }) => {
    const session = data.uploadSessions.get(id);
    if (!session || !(body?.file instanceof File))
      return jsonReply(422, { error: 'A file is missing.' });
    if (body.file.size > Number(body.max_file_size)) return tooLarge;
    return saveUploadedFile(data, session.userId, body.file);
  });
}
