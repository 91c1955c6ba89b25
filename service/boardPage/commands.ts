import { sendToApp } from './bridge';
import { sendFilters } from './filters';
import { postMenu } from './menus';
import { updatePage, page, findPost } from './page';
import { openNewPost, changePost, deletePost, editPost, savePost } from './posts';
import { showNotice } from './notices';
import { deleteSection, moveSection, renameSection } from './sections';
import { refreshBoard } from './service';

/** The post whose location the user is changing in the app's place search. */
let relocatingPostId: number | undefined;

/** The handlers for the app's messages, by message name. */
const commands: Record<string, (data: any) => void | Promise<void>> = {
  startNewPost: openNewPost,
  startEditingPost: ({ postCid }) => editPost(postCid),
  savePost,
  refresh_corkel: refreshBoard,

  set_expanded_post_id: ({ payload }) => updatePage({ expandedPostId: payload.post_id }),
  hide_expanded_post: () => updatePage({ expandedPostId: undefined }),
  show_post_action_menu({ payload }) {
    const post = findPost(payload.post_id);
    if (!post) return;
    const manifest = postMenu('expanded_post_action_menu', post);
    sendToApp('show_action_menu', { payload: { manifest } });
  },
  update_shelf_section_bottom_padding: ({ new_padding: bottomPadding }) =>
    updatePage({ bottomPadding }),

  update_search_term: ({ payload }) => updatePage({ searchTerm: payload.searchTerm }),
  show_post_filters: sendFilters,
  update_post_filter({ payload: { group, key, value } }) {
    const others = page.filters.filter((one) => one !== `${group}/${key}`);
    updatePage({ filters: value ? [...others, `${group}/${key}`] : others });
  },
  reset_post_filters({ payload }) {
    const isKept = (one: string) => payload?.group && !one.startsWith(`${payload.group}/`);
    updatePage({ filters: page.filters.filter(isKept) });
  },

  edit_post: ({ post_id: id }) => editPost(findPost(id)?.cid ?? ''),
  color_post: ({ post_id: id, color }) => changePost(id, { color }),
  approve_post: ({ post_id: id }) => changePost(id, { published: true }),
  delete_post: ({ post_id: id }) => deletePost(id),
  change_location({ post_id: id }) {
    relocatingPostId = id;
    sendToApp('open_map_location_picker');
  },
  map_location_picked({ location, name }) {
    // The app also sends this message when the picker closes, but without a location. Don't change the post then.
    if (location && relocatingPostId !== undefined) {
      const location_point = { latitude: location.lat, longitude: location.lng };
      changePost(relocatingPostId, { location_name: name, location_point });
    }
    relocatingPostId = undefined;
  },

  edit_section: ({ section_id: id }) => renameSection(id),
  move_section_left: ({ section_id: id }) => moveSection(id, -1),
  move_section_right: ({ section_id: id }) => moveSection(id, 1),
  delete_section: ({ section_id: id }) => deleteSection(id),

  'settings/startWallAttributesPreview': () => updatePage({ preview: {} }),
  'settings/updatePreviewAttributes'(preview) {
    if (page.preview) updatePage({ preview });
  },
  'settings/saveSettings': (wall) => updatePage({ wall: { ...page.wall, ...wall } }),
  'settings/stopWallAttributesPreview': () => updatePage({ preview: undefined }),
};

export async function runCommand(name: string, data: any) {
  try {
    await commands[name]?.(data);
  } catch (error) {
    showNotice((error as Error).message);
  }
}
