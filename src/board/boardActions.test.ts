import { createSettingsPanelStore } from '@/panels/settings/useWallSettingsPanelPresenter';
import { aWall } from '@/records/records.testing';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { getBoardActions } from './boardActions';
import type { OpenBoard } from './useBoardScreen';

const wall = { ...aWall(), tenant_id: 5 };

function getActions(
  user: { tenant_id: number } | null,
  { isUserAdmin = false, isGuest = user === null } = {},
) {
  const panels: unknown[] = [];
  const board = {
    wall,
    state: { isUserAdmin },
    user,
    isGuest,
    panels: { open: (panel: unknown) => panels.push(panel) },
    settings: createSettingsPanelStore(),
    modals: { deletion: { ask() {} } },
  };
  return { actions: getBoardActions(board as unknown as OpenBoard), panels };
}

it('omits admin actions for users who are not administrators', () => {
  const getActionNames = (isUserAdmin: boolean) =>
    Object.entries(getActions({ tenant_id: 5 }, { isUserAdmin }).actions)
      .filter(([, action]) => action)
      .map(([name]) => name);
  const memberActions = getActionNames(false);

  expect(getActionNames(true).filter((name) => !memberActions.includes(name))).toEqual([
    'onPressSettings',
    'onPressFormat',
    'onPressClearPosts',
    'onPressArchive',
    'onPressDelete',
  ]);
});

it('lets members remake a board, asks guests to log in, and hides the action from other users', () => {
  const member = getActions({ tenant_id: 5 });
  member.actions.onPressRemake!();
  expect(member.panels).toEqual(['remake']);

  const showAlert = jest.spyOn(AlertModule, 'showAlert').mockReturnValue({} as never);
  getActions(null).actions.onPressRemake!();
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(getActions({ tenant_id: 1 }).actions.onPressRemake).toBeUndefined();
  // On a foreign host, even a signed-in user has no account.
  expect(getActions(null, { isGuest: false }).actions.onPressRemake).toBeUndefined();
});
