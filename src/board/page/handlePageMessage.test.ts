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
