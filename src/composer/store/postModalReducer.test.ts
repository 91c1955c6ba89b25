import { hasUnsavedChanges } from '../postStatus';
import { aPost } from '../editingPosts.testing';
import * as actions from './actions';
import { postModalReducer, type PostModalAction } from './postModalReducer';
import { initialState } from './PostModalState';

const after = (...done: PostModalAction[]) => done.reduce(postModalReducer, initialState);
const begun = actions.beginEditingPost({ cid: 'a', subject: 'Etna', color: 'red' }, 1);

it("keeps the user's changes when the page sends the same post again", () => {
  const { posts } = after(
    begun,
    actions.setPostSubject('a', 'Vesuvius'),
    actions.beginEditingPost({ cid: 'a', subject: 'Etna', sort_index: 7 }, 2),
  );
  expect(posts.a).toMatchObject({
    original: { sort_index: 7 },
    changes: { subject: 'Vesuvius' },
    draftNumber: 1,
  });
});

it('marks a removed colour and attachment as changes that must be saved', () => {
  const { posts } = after(
    begun,
    actions.setPostSubject('a', 'Vesuvius'),
    actions.setPostColor('a', null),
    actions.removeAttachment('a'),
  );
  expect(posts.a?.changes).toEqual({
    subject: 'Vesuvius',
    color: null,
    attachment: '',
    attachment_caption: '',
  });
});

it.each([
  ['a colour', actions.setPostColor('a', 'red'), actions.setPostColor('a', null)],
  [
    'a date',
    actions.setPostScheduledDate('a', new Date()),
    actions.setPostScheduledDate('a', null),
  ],
  ['a poll', actions.setPostWishContent('a', {}), actions.setPostWishContent('a', null)],
])('reports no changes after %s is added and removed again', (_case, add, remove) => {
  const saved = actions.beginEditingPost({ cid: 'a', id: 5, subject: 'Etna' });
  const hasChanges = (...done: PostModalAction[]) =>
    hasUnsavedChanges(after(saved, ...done).posts.a!);
  expect([hasChanges(add), hasChanges(add, remove)]).toEqual([true, false]);
});

it.each([
  ['a change to a post that is no longer open', actions.setPostSubject('b', 'Late')],
  ['the progress of a cancelled upload', actions.setAttachmentUploadProgress('a', 0.5)],
  ['a request to close a panel that was replaced', actions.dismissPanel('poll')],
  ['a request to minimize a post that is not open', actions.pauseEditingPost('b')],
])('ignores %s', (_case, action) => {
  const state = after(begun, actions.switchPanel('link'));
  expect(postModalReducer(state, action)).toBe(state);
});

it('gives restored posts unused cids, and skips those that are already open', () => {
  const { posts } = after(
    actions.beginEditingPost({ cid: 'c_loaded2', id: null, subject: 'Etna' }),
    actions.beginEditingPost({ cid: 'c_loaded7' }),
    actions.beginEditingPost({ cid: 'c_5', id: 5 }),
    actions.restorePosts([
      aPost({ cid: 'c_loaded7', subject: 'First' }),
      aPost({ cid: 'c_other', id: 5 }),
      aPost({ cid: 'c_6', id: 6 }),
      // Some pages send new posts with an `id` of null.
      aPost({ cid: 'c_new', id: null }),
    ]),
  );
  expect(Object.keys(posts)).toEqual([
    'c_loaded2',
    'c_loaded7',
    'c_5',
    'c_loaded8',
    'c_6',
    'c_loaded9',
  ]);
  expect(posts.c_loaded8).toMatchObject({
    original: { cid: 'c_loaded8', subject: 'First' },
    pageCid: 'c_loaded7',
  });
});

it.each([
  ['is dropped', 'is empty', '', ['draft']],
  ['is kept', 'has content', 'Vesuvius', ['a', 'draft']],
])('when a draft opens, the previous post %s if it %s', (_case, _content, subject, left) => {
  const { posts } = after(
    actions.beginEditingPost({ cid: 'a', subject: '' }),
    actions.setPostSubject('a', subject),
    actions.beginEditingPost({ cid: 'draft', subject: 'Etna', draftCreatedAt: 1 }),
  );
  expect(Object.keys(posts)).toEqual(left);
});

it('continues a restored post when the page opens it with another cid', () => {
  const { posts, editingPostCid } = after(
    actions.restorePosts([aPost({ cid: 'c_old', id: 5 }, { changes: { subject: 'Vesuvius' } })]),
    actions.beginEditingPost({ cid: 'c_5', id: 5, subject: 'Etna' }),
  );
  expect([Object.keys(posts), editingPostCid]).toEqual([['c_old'], 'c_old']);
  expect(posts.c_old).toMatchObject({ pageCid: 'c_5', changes: { subject: 'Vesuvius' } });
});

describe('when section 2 of the board is deleted', () => {
  const [allSections, withoutSection2] = [
    actions.setSections([1, 2, 3]),
    actions.setSections([1, 3]),
  ];
  const inSection2 = { wall_section_id: 2 };
  const restored = actions.restorePosts([aPost({ cid: 'a', id: 5, ...inSection2 })]);

  it.each<[string, PostModalAction[], number]>([
    [
      'is being written',
      [allSections, actions.beginEditingPost({ cid: 'a', ...inSection2 }), withoutSection2],
      1,
    ],
    [
      'was moved to section 2',
      [allSections, begun, actions.setPostSectionId('a', 2), withoutSection2],
      1,
    ],
    ['is restored before the page reports the deletion', [restored, withoutSection2], 1],
    ['is restored afterwards', [withoutSection2, restored], 1],
    ['is a draft', [withoutSection2, actions.beginEditingPost({ cid: 'a', ...inSection2 })], 1],
    [
      'is in another section',
      [allSections, begun, actions.setPostSectionId('a', 3), withoutSection2],
      3,
    ],
    [
      'is in a section that was created for it',
      [allSections, begun, actions.setPostSectionId('a', 9), withoutSection2],
      9,
    ],
  ])('a post that %s ends up in a visible section', (_case, done, section) => {
    const { original, changes } = after(...done).posts.a!;
    expect({ ...original, ...changes }.wall_section_id).toBe(section);
  });
});
