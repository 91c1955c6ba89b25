import { act, screen } from '@testing-library/react-native';
import { renderInComposer } from '../renderInComposer.testing';
import { PostContentEditor } from './PostContentEditor';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));
jest.mock('@/api/people/useCurrentUser', () => ({ useCurrentUser: () => ({ user: null }) }));

it('keeps a text that contains only a picture, even though the page drops the picture', () => {
  const body = '<div><img src="https://museum.test/lava.jpg"></div>';
  const editor = <PostContentEditor onReceiveMentionPayload={() => {}} />;
  const { displayedPost } = renderInComposer(editor, { id: 5, body });
  const getBodyAfter = (html: string) => {
    const data = JSON.stringify({ type: 'STATE_CHANGE', state: { body: { html } } });
    const page = screen.UNSAFE_getByType('WebView' as never);
    act(() => page.props.onMessage({ nativeEvent: { url: '', data } }));
    return displayedPost().body;
  };

  // The page reports its text before and after it has loaded the post.
  expect([getBodyAfter(''), getBodyAfter('<div></div>')]).toEqual([body, body]);
  expect(getBodyAfter('<div>a</div>')).toBe('<div>a</div>');
  expect(getBodyAfter('')).toBe('');
});
