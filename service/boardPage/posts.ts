import { sendToApp } from './bridge';
import { updatePage, page, type PostAttributes, findPost } from './page';
import { request, refreshBoard } from './service';

let newPostCount = 0;

/** Asks the app to open its composer with a new post. `fields` contains prefilled values, such as the section. */
export function openNewPost(fields: object = {}) {
  newPostCount += 1;
  const postAttributes: PostAttributes = {
    // Don't use an integer. The app stores posts in an object by this ID, and JavaScript sorts integer keys by number,
    // which would change the order of the posts.
    cid: `c_new_${Date.now().toString(36)}_${newPostCount}`,
    subject: '',
    body: '',
    attachment: '',
    attachment_caption: '',
    color: null,
    location_name: null,
    location_point: {},
    wall_section_id: page.wall.wish_arrangement.default_section_id,
    wish_content: null,
    scheduled_at: null,
    ...fields,
  };
  sendToApp('edit_post', { postAttributes });
}

export function editPost(cid: string) {
  const postAttributes = [...page.posts, ...getDraftAttributes()].find((post) => post.cid === cid);
  if (postAttributes) sendToApp('edit_post', { postAttributes });
}

export const getDraftAttributes = (): PostAttributes[] =>
  page.drafts.map(({ id, created_at, ...draft }) => ({
    ...draft,
    location_point: draft.location_point ?? {},
    id: draft.wish_id ?? undefined,
    cid: `c_draft_${id}`,
    draft_id: id,
    draftCreatedAt: Date.parse(created_at),
  }));

const idsByCid = new Map<string, number>();
let saveQueue: Promise<void> = Promise.resolve();

/**
 * Saves a post from the composer. Waits for earlier saves first so that a second save of a new post updates it instead
 * of creating another post.
 */
export function savePost(attributes: PostAttributes) {
  const others = () => page.unsaved.filter((one) => one.attributes.cid !== attributes.cid);
  updatePage({ unsaved: [...others(), { attributes }] });
  saveQueue = saveQueue.then(async () => {
    try {
      await send(attributes);
      await refreshBoard().catch(() => {}); // The post is saved, and the realtime channel triggers another refresh.
      updatePage({ unsaved: others() });
    } catch (error) {
      updatePage({ unsaved: [...others(), { attributes, problem: (error as Error).message }] });
    }
  });
}

async function send({ draft_id: draftId, ...attributes }: PostAttributes) {
  const { cid, id = idsByCid.get(cid) } = attributes;
  const body = { ...attributes, wall_id: page.wall.id };
  const saved = await (id
    ? request('PUT', `/api/5/wishes/${id}`, body)
    : request('POST', '/api/5/wishes', body));
  idsByCid.set(cid, saved.id);
  // Check that the draft still exists, because the user may have deleted it on another device.
  if (page.drafts.some((draft) => draft.id === draftId)) {
    await request('DELETE', `/api/1/wish-drafts/${draftId}`);
  }
}

export function changePost(id: number, changes: object) {
  const post = findPost(id);
  if (post) savePost({ ...post, ...changes });
}

export async function deletePost(id: number) {
  await request('DELETE', `/api/5/wishes/${id}`);
  if (page.expandedPostId === id) updatePage({ expandedPostId: undefined });
  await refreshBoard();
}

/** Adds or changes the user's reaction. Giving the same reaction again removes it. */
export async function toggleReaction(id: number, value: number) {
  const type = page.wall.reaction_data?.type;
  const own = page.reactions.find(
    (one) => one.wish_id === id && one.user_id === page.userId && one.reaction_type === type,
  );
  if (own?.value === value) await request('DELETE', `/api/7/reactions/${own.id}`);
  else await request('POST', '/api/7/reactions', { wish_id: id, reaction_type: type, value });
  await refreshBoard();
}
