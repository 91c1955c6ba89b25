import { act, screen } from '@testing-library/react-native';
import { renderInComposer } from '../renderInComposer.testing';
import { PostContentEditor } from './PostContentEditor';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));
jest.mock('@/api/people/useCurrentUser', () => ({ useCurrentUser: () => ({ user: null }) }));

const picture = '<div><img src="https://museum.test/lava.jpg"></div>';

/**
 * Opens a post. The returned function sends a text from the editor's page to the app, and returns the post's resulting
 * text.
 */
function openPost(post: { id?: number; body: string }) {
  const editor = <PostContentEditor onReceiveMentionPayload={() => {}} />;
  const { displayedPost } = renderInComposer(editor, post);
  return (html: string) => {
    const data = JSON.stringify({ type: 'STATE_CHANGE', state: { body: { html } } });
    const page = screen.UNSAFE_getByType('WebView' as never);
    act(() => page.props.onMessage({ nativeEvent: { url: '', data } }));
    return displayedPost().body;
  };
}

it('keeps a text that contains only a picture, even though the page drops the picture', () => {
  const getBodyAfter = openPost({ id: 5, body: picture });
  // The page reports its text before and after it has loaded the post.
  expect([getBodyAfter(''), getBodyAfter('<div></div>')]).toEqual([picture, picture]);
  expect(getBodyAfter('<div>a</div>')).toBe('<div>a</div>');
  expect(getBodyAfter('')).toBe('');
});

it.each([
  ['after the page has reported it as empty', ['']],
  ['after the page has replaced it with an empty paragraph', ['', '<div></div>']],
  ['before the page has reported anything', []],
])('keeps a picture that the user pastes into an empty text %s', (_, reports) => {
  const getBodyAfter = openPost({ body: '' });
  expect(reports.map(getBodyAfter)).toEqual(reports.map(() => ''));
  expect(getBodyAfter(picture)).toBe(picture);
  expect(getBodyAfter('')).toBe('');
});
