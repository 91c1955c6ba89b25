import { aPost, loadedAttachment } from '../editingPosts.testing';
import { initialState } from '../store/PostModalState';
import { minimizedPosts } from './minimizedPosts';

it('lists all posts except the open one, with their titles and upload progress', () => {
  const posts = {
    open: aPost(),
    renamed: aPost({ subject: 'Etna' }, { changes: { subject: 'Fuji' } }),
    emptied: aPost({ subject: 'Etna' }, { changes: { subject: '' } }),
    untitled: aPost(
      {},
      { draftNumber: 2, attachmentStatus: loadedAttachment('https://files.test/1') },
    ),
    begun: aPost({}, { attachmentStatus: { type: 'uploading', progress: 0 } }),
    loading: aPost({}, { attachmentStatus: { type: 'uploading', progress: 1 } }),
  };
  expect(minimizedPosts({ ...initialState, posts, editingPostCid: 'open' })).toEqual([
    { cid: 'renamed', title: 'Fuji' },
    { cid: 'emptied', title: 'Etna' },
    { cid: 'untitled', draftNumber: 2 },
    { cid: 'begun' },
    { cid: 'loading', attachmentProgress: expect.closeTo(0.81) },
  ]);
});
