import { aWall } from '@/records/fixtures';
import { boardActions } from './boardActions';
import type { CorkelScreen } from './CorkelScreen';

const wall = { ...aWall(), tenant_id: 5 };

function actionsOf(user: { tenant_id: number } | null, isUserAdmin = false) {
  const panels: unknown[] = [];
  const screen = {
    board: wall,
    props: { store: { app: { user } } },
    state: { isUserAdmin },
    panels: { toggle: (panel: unknown) => panels.push(panel) },
  };
  return { actions: boardActions(screen as unknown as CorkelScreen), panels };
}

it('leaves out what only administrators can do', () => {
  const namesOf = (isUserAdmin: boolean) =>
    Object.entries(actionsOf({ tenant_id: 5 }, isUserAdmin).actions)
      .filter(([, action]) => action)
      .map(([name]) => name);
  const forEverybody = namesOf(false);

  expect(namesOf(true).filter((name) => !forEverybody.includes(name))).toEqual([
    'onPressFormat',
    'onPressClearPosts',
    'onPressArchive',
    'onPressDelete',
  ]);
});

it.each([
  ['a member', { tenant_id: 5 }, ['remake']],
  ['somebody of another organisation', { tenant_id: 1 }, []],
  ['a guest', null, []],
])('lets %s remake a board, or asks to log in', (_, user, opened) => {
  const { actions, panels } = actionsOf(user);
  actions.onPressRemake!();
  expect(panels).toEqual(opened);
});
