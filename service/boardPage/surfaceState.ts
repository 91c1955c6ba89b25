import { sendToApp } from './bridge';
import { getMatchingPosts } from './filters';
import { page, findPost } from './page';
import { getDraftAttributes } from './posts';

function getExpandedPostData() {
  const post = page.expandedPostId === undefined ? undefined : findPost(page.expandedPostId);
  if (!post) return {};
  const posts = getMatchingPosts().map(({ id, attachment }) => ({
    id,
    has_attachment: !!attachment,
  }));
  return { expanded_post: post, posts };
}

const getSurfaceState = () => ({
  wall_sections: page.sections,
  wall_reaction_data: page.wall.reaction_data,
  reactions: page.reactions,
  is_remake_toggleable: page.canIAdminister,
  am_i_collaborator: page.amICollaborator,
  can_i_write: page.canIWrite,
  can_i_edit: page.canIEdit,
  can_i_administer: page.canIAdminister,
  expanded_post_data: getExpandedPostData(),
  post_drafts_by_cid: Object.fromEntries(
    getDraftAttributes().map(({ cid, draft_id: id }) => [cid, id]),
  ),
  is_surface_v2_launched: true,
  collaborator_just_left_user_id: page.departedUserId,
});

let lastSent = '';

export function sendSurfaceStateIfChanged() {
  const surface_state = getSurfaceState();
  const text = JSON.stringify(surface_state);
  if (text !== lastSent) sendToApp('post_surface_state', { surface_state });
  lastSent = text;
}
