import { clearExpandedPost, corkelReducer, updateWebViewSurfaceState } from './corkelStore';
import { emptyWebViewSurfaceState, parseWebViewSurfaceState } from './webViewSurfaceState';

const message = {
  can_i_write: true,
  wall_sections: [{ id: 5, title: 'Monday', sort_index: 1 }],
  wall_reaction_data: { type: 'grade', max_value: 10 },
  expanded_post_data: { expanded_post: { id: 7, body_frame_url: '/body' }, posts: [{ id: 7 }] },
  post_drafts_by_cid: { c_new_1: 3 },
  surface_theme: { bar_color: 'red' },
};

it("converts the keys of a page's state to camel case at every depth, except keys that are post IDs", () => {
  expect(parseWebViewSurfaceState(message)).toEqual({
    ...emptyWebViewSurfaceState,
    canIWrite: true,
    wallSections: [{ id: 5, title: 'Monday', sortIndex: 1 }],
    wallReactionData: { type: 'grade', maxValue: 10 },
    expandedPostData: { expandedPost: { id: 7, bodyFrameUrl: '/body' }, posts: [{ id: 7 }] },
    cidToDraftId: { c_new_1: 3 },
    surfaceTheme: { barColor: 'red' },
  });
});

it('revokes a right that the page no longer sends, and drops only invalid entries', () => {
  const { can_i_write, ...rest } = message;
  const sections = [{ id: 5, title: 'Monday' }, { title: 'Lost' }];
  expect(
    parseWebViewSurfaceState({ ...rest, wall_sections: sections, reactions: 'none' }),
  ).toMatchObject({
    canIWrite: false,
    wallSections: [{ id: 5, title: 'Monday' }],
    reactions: [],
    cidToDraftId: { c_new_1: 3 },
  });
});

it('keeps the expanded post if its last comment has no ID yet', () => {
  const comments = [{ id: 3, body: 'Nice' }, { body: 'I th' }];
  const expanded_post = { id: 7, body_frame_url: '/body', comments, subject: 5 };
  expect(
    parseWebViewSurfaceState({ expanded_post_data: { expanded_post } }).expandedPostData,
  ).toEqual({
    expandedPost: { id: 7, bodyFrameUrl: '/body', comments: [comments[0]] },
  });
});

it("closes the expanded post and keeps the rest of the page's state", () => {
  const surfaceState = parseWebViewSurfaceState(message);
  const open = corkelReducer(undefined, updateWebViewSurfaceState({ surfaceState }));
  expect(corkelReducer(open, clearExpandedPost()).webViewSurfaceState).toEqual({
    ...surfaceState,
    expandedPostData: {},
  });
});
