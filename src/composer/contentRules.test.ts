import { hasUnsavedChanges } from './contentRules';
import { aPost, attached } from './fixtures';

const url = 'https://museum.test/crater.jpg';
const poll = { attachment_props: { type: 'poll', question: 'Why?', poll_choices: [] } };

it.each([
  ['a new empty post', aPost({ subject: '', body: '' }), false],
  ['a new post with a subject', aPost({}, { changes: { subject: 'Etna' } }), true],
  ['a new post with nothing but a poll', aPost({}, { changes: { wish_content: poll } }), true],
  ['a new post with a picture', aPost({}, { attachmentStatus: attached(url) }), true],
  ['a saved post as it was', aPost({ id: 1, subject: 'Etna', wish_content: poll }), false],
  ['an empty subject where none was', aPost({ id: 1 }, { changes: { subject: '' } }), false],
  ['a color and back', aPost({ id: 1, color: 'red' }, { changes: { color: 'red' } }), false],
  ['no color any more', aPost({ id: 1, color: 'red' }, { changes: { color: null } }), true],
  [
    'an equal place',
    aPost(
      { id: 1, location_point: { latitude: 1, longitude: 2 } },
      { changes: { location_point: { latitude: 1, longitude: 2 } } },
    ),
    false,
  ],
  [
    'a described attachment',
    aPost({ id: 1, attachment: url }, { attachmentStatus: attached(url) }),
    false,
  ],
  [
    'a removed attachment',
    aPost({ id: 1, attachment: url }, { changes: { attachment: '' } }),
    true,
  ],
  [
    'an attachment that came and went',
    aPost({ id: 1, attachment: '' }, { changes: { attachment: '', attachment_caption: '' } }),
    false,
  ],
])('sees whether there is something to lose: %s', (_case, post, isChanged) => {
  expect(hasUnsavedChanges(post)).toBe(isChanged);
});
