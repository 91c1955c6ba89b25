import type { ViewNode } from './inside/views';
import { corkel } from './openScreens';
import { frontScreen, pause, press, waitFor } from './person';
import type { Phone } from './phone';

const board = { can_i_write: true, can_i_edit: true };
const comment = { id: 3001, body: 'How tall is it?', user_id: 7 };
const poll = { type: 'poll', question: 'Sea or wood?', poll_choices: [{ choice_text: 'Sea' }] };

/** As long as a screen reader may need to be led on. It is counted in the same short turns. */
async function rest() {
  for (let turns = 0; turns < 50; turns += 1) await pause(20);
}

/** Opens over a board's web page what people use there. The page is played: what it says comes from here. */
export async function visitBoard(phone: Phone) {
  const find = (isWanted: (node: ViewNode) => boolean) => () => frontScreen(phone).find(isWanted);
  const words = (text: string) =>
    find(({ props }) => [props.text, props.accessibilityLabel].includes(text));

  const navigation = phone.load('core/navigation/service');
  navigation.navigate('CorkelScreen', { corkel });
  const page = await waitFor(
    'page',
    find(({ view }) => view === 'RNCWebView'),
  );
  const say = (message_type: string, fields: object = {}) =>
    phone.views.fire(page, 'topMessage', { data: JSON.stringify({ message_type, ...fields }) });
  say('page_ready');
  say('native_bridge_ready');
  say('post_surface_state', { surface_state: board });

  await press(phone, 'Share');
  await rest();
  await press(phone, 'CLOSE');

  const expanded_post_data = {
    expanded_post: { id: 1002, subject: 'Shield volcanoes', comments: [comment] },
    posts: [{ id: 1002 }],
  };
  phone.views.press(page);
  say('post_surface_state', { surface_state: { ...board, expanded_post_data } });
  await waitFor('comment', words(comment.body));
  await rest(); // its sheet has to come to rest, too
  await press(phone, 'More');
  await press(phone, 'Edit comment');
  await waitFor('field for the comment', words('Edit comment text field'));
  say('post_surface_state', { surface_state: board });

  const postAttributes = {
    cid: 'c1',
    subject: 'Etna',
    attachment: 'https://museum.example.org/volcanoes',
    wish_content: { attachment_props: poll },
  };
  say('edit_post', { postAttributes });
  await waitFor('picture of the link', words('museum.example.org'));
  await waitFor('poll', words('Caption for poll'));
  navigation.goBack();
}
