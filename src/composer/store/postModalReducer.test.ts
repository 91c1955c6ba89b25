import { hasUnsavedChanges } from '../contentRules';
import { aPost } from '../fixtures';
import * as actions from './actions';
import { postModalReducer, type PostModalAction } from './postModalReducer';
import { initialState } from './PostModalState';

const after = (...done: PostModalAction[]) => done.reduce(postModalReducer, initialState);
const begun = actions.beginEditingPost({ cid: 'a', subject: 'Etna', color: 'red' }, 1);

it('keeps what was written when the page hands the same post over again', () => {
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

it('takes a color and an attachment away in a way that is saved', () => {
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
  ['a color', actions.setPostColor('a', 'red'), actions.setPostColor('a', null)],
  [
    'a date',
    actions.setPostScheduledDate('a', new Date()),
    actions.setPostScheduledDate('a', null),
  ],
  ['a poll', actions.setPostWishContent('a', {}), actions.setPostWishContent('a', null)],
])('sees no change in %s that came and went', (_case, come, go) => {
  const saved = actions.beginEditingPost({ cid: 'a', id: 5, subject: 'Etna' });
  const hasChanges = (...done: PostModalAction[]) =>
    hasUnsavedChanges(after(saved, ...done).posts.a!);
  expect([hasChanges(come), hasChanges(come, go)]).toEqual([true, false]);
});

it.each([
  ['a change of a post that has gone', actions.setPostSubject('b', 'Late')],
  ['progress of an upload that was cancelled', actions.setAttachmentUploadProgress('a', 0.5)],
  ['the dismissal of a panel that was replaced', actions.dismissPanel('poll')],
  ['the pause of a post that is not in sight', actions.pauseEditingPost('b')],
])('does nothing for %s', (_case, action) => {
  const state = after(begun, actions.switchPanel('link'));
  expect(postModalReducer(state, action)).toBe(state);
});

it('gives restored posts free names, and leaves out those that are open already', () => {
  const { posts } = after(
    actions.beginEditingPost({ cid: 'c_loaded2', id: null as never, subject: 'Etna' }),
    actions.beginEditingPost({ cid: 'c_loaded7' }),
    actions.beginEditingPost({ cid: 'c_5', id: 5 }),
    actions.restorePosts([
      aPost({ cid: 'c_loaded7', subject: 'First' }),
      aPost({ cid: 'c_other', id: 5 }),
      aPost({ cid: 'c_6', id: 6 }),
      // Some pages name the id of a new post, too.
      aPost({ cid: 'c_new', id: null as never }),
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
  ['is dropped', 'nothing', '', ['draft']],
  ['waits', 'something', 'Vesuvius', ['a', 'draft']],
])('a post from which a draft is opened %s with %s in it', (_case, _content, subject, left) => {
  const { posts } = after(
    actions.beginEditingPost({ cid: 'a', subject: '' }),
    actions.setPostSubject('a', subject),
    actions.beginEditingPost({ cid: 'draft', subject: 'Etna', draftCreatedAt: 1 }),
  );
  expect(Object.keys(posts)).toEqual(left);
});

it('goes on with a post that came back from the device when the page names it anew', () => {
  const { posts, editingPostCid } = after(
    actions.restorePosts([aPost({ cid: 'c_old', id: 5 }, { changes: { subject: 'Vesuvius' } })]),
    actions.beginEditingPost({ cid: 'c_5', id: 5, subject: 'Etna' }),
  );
  expect([Object.keys(posts), editingPostCid]).toEqual([['c_5'], 'c_5']);
  expect(posts.c_5).toMatchObject({ original: { cid: 'c_5' }, changes: { subject: 'Vesuvius' } });
});

describe('of a board whose section 2 is deleted', () => {
  const [before, after2] = [actions.followSections([1, 2, 3]), actions.followSections([1, 3])];
  const inTwo = { wall_section_id: 2 };
  const restored = actions.restorePosts([aPost({ cid: 'a', id: 5, ...inTwo })]);

  it.each<[string, PostModalAction[], number]>([
    ['is being written', [before, actions.beginEditingPost({ cid: 'a', ...inTwo }), after2], 1],
    ['was moved there', [before, begun, actions.setPostSectionId('a', 2), after2], 1],
    ['comes back from the device before the page tells', [restored, after2], 1],
    ['comes back later', [after2, restored], 1],
    ['is a draft', [after2, actions.beginEditingPost({ cid: 'a', ...inTwo })], 1],
    ['stands elsewhere', [before, begun, actions.setPostSectionId('a', 3), after2], 3],
    [
      'has a section that was made for it',
      [before, begun, actions.setPostSectionId('a', 9), after2],
      9,
    ],
  ])('a post that %s goes where it can be seen', (_case, done, section) => {
    const { original, changes } = after(...done).posts.a!;
    expect({ ...original, ...changes }.wall_section_id).toBe(section);
  });
});
