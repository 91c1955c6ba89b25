import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { aDashboardWall } from '@/records/records.testing';
import { useWallMenu } from './useWallMenu';

it("does not reopen a board's menu in another list after the board was archived", () => {
  const { result } = renderHookForUser(() => useWallMenu({ type: 'default', value: 'all' }), {
    'PUT /api/7/walls/12/archive': {},
  });
  const isMenuOpen = () => result.current.moreMenuProps?.visible;
  act(() => result.current.openMenu(aDashboardWall({ id: 12 })));
  expect(isMenuOpen()).toBe(true);

  // Don't call `onDismiss`: the menu can't, if its board leaves the list before the menu has finished closing.
  act(() => result.current.moreMenuProps!.handleArchiveWall());
  expect(isMenuOpen()).toBe(false);
});
