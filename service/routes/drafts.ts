import { notFound, requireBoard, requireUser, getSignedInUser } from '../access';
import { type Draft, emptyContent } from '../data/boards';
import { type Data, createId } from '../data/data';
import { draftRecord } from '../records/surface';
import type { Realtime } from '../realtime';
import type { Router, ServiceRequest } from '../router';
import { updateContent } from './posts';

export function draftRoutes(router: Router, data: Data, realtime: Realtime) {
  const announce = (type: string, draft: Draft, payload: object) =>
    realtime.announce({
      boardId: draft.boardId,
      userId: draft.authorId,
      type,
      payloadFor: () => payload,
    });
  const requireOwnDraft = (request: ServiceRequest) => {
    const { id: userId } = requireUser(data, request);
    const draft = data.drafts.find(
      ({ id, authorId }) => id === Number(request.params.id) && authorId === userId,
    );
    if (!draft) throw notFound('This draft does not exist.');
    return draft;
  };

  const path = '/api/1/wish-drafts';
  router.get(path, (request) => {
    const user = getSignedInUser(data, request);
    const { id } = requireBoard(data, request, request.query.get('wall_id'), 'read');
    const own = data.drafts.filter(
      ({ boardId, authorId }) => boardId === id && authorId === user?.id,
    );
    return { data: own.map((draft) => ({ attributes: draftRecord(draft) })) };
  });
  router.post(path, (request) => {
    const { id: authorId } = requireUser(data, request);
    const { wall_id: wallId, wish_id: postId = null } = request.body ?? {};
    const { id: boardId } = requireBoard(data, request, wallId, 'write');
    const now = new Date().toISOString();
    const draft: Draft = {
      id: createId(data),
      boardId,
      authorId,
      postId,
      createdAt: now,
      updatedAt: now,
      content: { ...emptyContent },
    };
    updateContent(draft.content, request.body);
    data.drafts.push(draft);
    const record = draftRecord(draft);
    announce('add_wish_draft', draft, record);
    return { data: { attributes: record } };
  });
  router.put(`${path}/{id}`, (request) => {
    const draft = requireOwnDraft(request);
    updateContent(draft.content, request.body);
    draft.updatedAt = new Date().toISOString();
    const record = draftRecord(draft);
    announce('edit_wish_draft', draft, record);
    return { data: { attributes: record } };
  });
  router.delete(`${path}/{id}`, (request) => {
    const draft = requireOwnDraft(request);
    data.drafts = data.drafts.filter((one) => one !== draft);
    announce('delete_wish_draft', draft, { id: draft.id });
    return {};
  });
}
