import { aPost, loadedAttachment } from './editingPosts.testing';
import { getPostText } from './getPostText';

it('includes everything that the user has added to a post', () => {
  const post = aPost(
    { subject: 'Etna', body: '<div>Hot</div>' },
    {
      changes: {
        body: '<div>Hot <strong>lava</strong> &amp; ash</div><ul><li>Wide</li></ul>',
        attachment_caption: 'In May',
        wish_content: {
          attachment_props: {
            type: 'poll',
            question: 'Where to?',
            poll_choices: [{ choice_text: 'Sea' }, { choice_text: 'Wood' }],
          },
        },
      },
      attachmentStatus: loadedAttachment('https://museum.test/lava.jpg'),
    },
  );
  expect(getPostText(post).split('\n')).toEqual([
    ...['Etna', 'Hot lava & ash', '• Wide', 'https://museum.test/lava.jpg', 'In May'],
    ...['Where to?', 'Sea', 'Wood'],
  ]);
});

it.each(['', 'https://museum.test/old.jpg'])(
  'includes the name of a file that is still uploading, not the previous attachment (%j)',
  (attachment) => {
    const file = { uri: 'file:///lava.jpg', name: 'lava.jpg', size: 1, type: 'image/jpeg' };
    expect(getPostText(aPost({ attachment }, { file }))).toBe('lava.jpg');
  },
);
