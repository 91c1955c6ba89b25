import { handlePageMessage } from './handlePageMessage';

it('moves a post’s menu next to the post, even if the page’s position is measured synchronously', () => {
  const showMenu = jest.fn();
  // On phones and tablets, this callback runs synchronously. In browsers, it runs later.
  const webView = {
    measureInWindow: (callback: (x: number, y: number) => void) => callback(0, 90),
  };
  const board = { webView: { current: webView }, modals: { showMenu } };
  const element = { x: 10, y: 20, width: 180, height: 60 };
  const manifest = { type: 'post_action_menu', element, items: [] };
  handlePageMessage(board as never, { message_type: 'show_action_menu', payload: { manifest } });
  expect(showMenu).toHaveBeenLastCalledWith(manifest, { ...element, y: 110 });
});

it.each([
  [true, [['hide_expanded_post']]],
  [false, []],
])('hides the expanded post when a place picker opens (expanded: %s)', (isPostExpanded, sent) => {
  const send = jest.fn();
  const open = jest.fn();
  const board = { page: { send }, panels: { open }, modals: { isPostExpanded } };
  handlePageMessage(board as never, { message_type: 'open_map_location_picker' });
  expect(send.mock.calls).toEqual(sent);
  expect(open).toHaveBeenCalledTimes(1);
});
