import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import { initialCorkelState } from '@/surface/corkel/corkelStore';
import { usePostModals } from './usePostModals';

it('ignores the menu of a post if the next post appears first', () => {
  let expandedPost = { id: 1 };
  const wrapper = ({ children }: PropsWithChildren) => {
    const { webViewSurfaceState } = initialCorkelState;
    const state = { ...webViewSurfaceState, expandedPostData: { expandedPost } };
    return (
      <CorkelContext value={{ ...initialCorkelState, webViewSurfaceState: state, dispatch() {} }}>
        {children}
      </CorkelContext>
    );
  };
  const options = { page: { send() {} } as never, showCopyPanel() {} };
  const { result, rerender } = renderHook(() => usePostModals(options), { wrapper });
  const receiveMenu = () =>
    act(() => result.current.showMenu({ type: 'expanded_post_action_menu', items: [] }));

  result.current.expandedPost.requestMenu();
  receiveMenu();
  expect(result.current.expandedPost.menu.visible).toBe(true);
  expandedPost = { id: 2 };
  rerender({});
  receiveMenu();
  expect(result.current.expandedPost.menu.visible).toBe(false);
});
