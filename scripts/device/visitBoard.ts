import type { ViewNode } from './inside/views';
import { corkel } from './openScreens';
import { getTopScreen, pause, press, waitFor } from './userActions';
import type { Phone } from './phone';

const board = { can_i_write: true, can_i_edit: true };
const comment = { id: 3001, body: 'How tall is it?', user_id: 7 };
const poll = { type: 'poll', question: 'Sea or wood?', poll_choices: [{ choice_text: 'Sea' }] };

/**
 * Gives the app time to move the screen reader's focus. Uses many short pauses, because a busy machine slows them down
 * as much as the app.
 */
async function waitForScreenReader() {
  for (let turns = 0; turns < 50; turns += 1) await pause(20);
}

/**
 * Opens a board and the panels over it. The simulated phone loads no web page, so this function sends the messages that
 * the board's page would send.
 */
export async function visitBoard(phone: Phone) {
  const find = (isWanted: (node: ViewNode) => boolean) => () => getTopScreen(phone).find(isWanted);
  const withText = (text: string) =>
    find(({ props }) => [props.text, props.accessibilityLabel].includes(text));

  const navigation = phone.load('core/navigation/service');
  navigation.navigate('CorkelScreen', { corkel });
  const page = await waitFor(
    'the web page of the board',
    find(({ view }) => view === 'RNCWebView'),
  );
  const sendMessage = (message_type: string, fields: object = {}) =>
    phone.views.fire(page, 'topMessage', { data: JSON.stringify({ message_type, ...fields }) });
  sendMessage('page_ready');
  sendMessage('native_bridge_ready');
  sendMessage('post_surface_state', { surface_state: board });

  await press(phone, 'Share');
  await waitForScreenReader();
  await press(phone, 'CLOSE');
  await waitForScreenReader();
  await press(phone, 'Search posts');
  await waitForScreenReader(); // the keyboard may open late

  const expanded_post_data = {
    expanded_post: { id: 1002, subject: 'Shield volcanoes', comments: [comment] },
    posts: [{ id: 1002 }],
  };
  phone.views.press(page);
  sendMessage('post_surface_state', { surface_state: { ...board, expanded_post_data } });
  await waitFor('the comment', withText(comment.body));
  await waitForScreenReader(); // until the post's sheet has finished opening
  await press(phone, 'More');
  await press(phone, 'Edit comment');
  await waitFor('the field for editing the comment', withText('Edit comment text field'));
  sendMessage('post_surface_state', { surface_state: board });

  const postAttributes = {
    cid: 'c1',
    subject: 'Etna',
    attachment: 'https://museum.example.org/volcanoes',
    wish_content: { attachment_props: poll },
  };
  sendMessage('edit_post', { postAttributes });
  await waitFor('the preview of the link', withText('museum.example.org'));
  await waitFor('the poll', withText('Caption for poll'));
  navigation.goBack();
}
