import { clearExpandedPost, corkelReducer, updateWebViewSurfaceState } from './corkelStore';
import { emptyWebViewSurfaceState, readSurfaceState } from './webViewSurfaceState';

const told = {
  can_i_write: true,
  wall_sections: [{ id: 5, title: 'Monday', sort_index: 1 }],
  wall_reaction_data: { type: 'grade', max_value: 10 },
  expanded_post_data: { expanded_post: { id: 7, body_frame_url: '/body' }, posts: [{ id: 7 }] },
  post_drafts_by_cid: { c_new_1: 3 },
  surface_theme: { bar_color: 'red' },
};

it('reads a page’s state at every depth, and leaves the names of its drafts as they are', () => {
  expect(readSurfaceState(told)).toEqual({
    ...emptyWebViewSurfaceState,
    canIWrite: true,
    wallSections: [{ id: 5, title: 'Monday', sortIndex: 1 }],
    wallReactionData: { type: 'grade', maxValue: 10 },
    expandedPostData: { expandedPost: { id: 7, bodyFrameUrl: '/body' }, posts: [{ id: 7 }] },
    cidToDraftId: { c_new_1: 3 },
    surfaceTheme: { barColor: 'red' },
  });
});

it('takes a right away when the page no longer tells of it, and loses only what cannot be read', () => {
  const { can_i_write, ...rest } = told;
  const sections = [{ id: 5, title: 'Monday' }, { title: 'Lost' }];
  expect(readSurfaceState({ ...rest, wall_sections: sections, reactions: 'none' })).toMatchObject({
    canIWrite: false,
    wallSections: [{ id: 5, title: 'Monday' }],
    reactions: [],
    cidToDraftId: { c_new_1: 3 },
  });
});

it('keeps a post open whose last comment is only half written', () => {
  const comments = [{ id: 3, body: 'Nice' }, { body: 'I th' }];
  const expanded_post = { id: 7, body_frame_url: '/body', comments, subject: 5 };
  expect(readSurfaceState({ expanded_post_data: { expanded_post } }).expandedPostData).toEqual({
    expandedPost: { id: 7, bodyFrameUrl: '/body', comments: [comments[0]] },
  });
});

it('closes the expanded post and keeps what else the page told', () => {
  const surfaceState = readSurfaceState(told);
  const open = corkelReducer(undefined, updateWebViewSurfaceState({ surfaceState }));
  expect(corkelReducer(open, clearExpandedPost()).webViewSurfaceState).toEqual({
    ...surfaceState,
    expandedPostData: {},
  });
});
