import { tell } from './bridge';
import { change, page, type PostAttributes, postOf } from './page';
import { ask, refresh } from './service';

let newPosts = 0;

/** Asks the app to open its composer on an empty post. */
export function beginPost(fields: object = {}) {
  newPosts += 1;
  const postAttributes: PostAttributes = {
    // No whole number: a script's records would put such names into an order of their own.
    cid: `c_new_${Date.now().toString(36)}_${newPosts}`,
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
  tell('edit_post', { postAttributes });
}

export function editPost(cid: string) {
  const postAttributes = [...page.posts, ...draftAttributes()].find((post) => post.cid === cid);
  if (postAttributes) tell('edit_post', { postAttributes });
}

/** What the person has stored without publishing it. */
export const draftAttributes = (): PostAttributes[] =>
  page.drafts.map(({ id, created_at, ...draft }) => ({
    ...draft,
    location_point: draft.location_point ?? {},
    id: draft.wish_id ?? undefined,
    cid: `c_draft_${id}`,
    draft_id: id,
    draftCreatedAt: Date.parse(created_at),
  }));

const idsByCid = new Map<string, number>();
let lastSaved: Promise<void> = Promise.resolve();

/** Keeps what the composer hands back until the service has it. One after the other, so that none is made twice. */
export function savePost(attributes: PostAttributes) {
  const others = () => page.unsaved.filter((one) => one.attributes.cid !== attributes.cid);
  change({ unsaved: [...others(), { attributes }] });
  lastSaved = lastSaved.then(async () => {
    try {
      await send(attributes);
      await refresh().catch(() => {}); // the channel brings it again
      change({ unsaved: others() });
    } catch (error) {
      change({ unsaved: [...others(), { attributes, problem: (error as Error).message }] });
    }
  });
}

async function send({ draft_id: draftId, ...attributes }: PostAttributes) {
  const { cid, id = idsByCid.get(cid) } = attributes;
  const body = { ...attributes, wall_id: page.wall.id };
  const saved = await (id
    ? ask('PUT', `/api/5/wishes/${id}`, body)
    : ask('POST', '/api/5/wishes', body));
  idsByCid.set(cid, saved.id);
  // It may have been deleted while its post was written.
  if (page.drafts.some((draft) => draft.id === draftId)) {
    await ask('DELETE', `/api/1/wish-drafts/${draftId}`);
  }
}

export function changePost(id: number, changes: object) {
  const post = postOf(id);
  if (post) savePost({ ...post, ...changes });
}

export async function deletePost(id: number) {
  await ask('DELETE', `/api/5/wishes/${id}`);
  if (page.expandedPostId === id) change({ expandedPostId: undefined });
  await refresh();
}

/** One tap gives a heart or takes it back; a vote the other way replaces the first. */
export async function react(id: number, value: number) {
  const type = page.wall.reaction_data?.type;
  const own = page.reactions.find(
    (one) => one.wish_id === id && one.user_id === page.userId && one.reaction_type === type,
  );
  if (own?.value === value) await ask('DELETE', `/api/7/reactions/${own.id}`);
  else await ask('POST', '/api/7/reactions', { wish_id: id, reaction_type: type, value });
  await refresh();
}
