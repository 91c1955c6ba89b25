import { act, renderHook } from '@testing-library/react-native';
import { ShareManager } from '@/core/ShareManager';
import { writeClipboard } from '@/platform/clipboard';
import { openUncheckedUrl } from '@/platform/links';
import type { WishMenuAction, WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { useWishMenuModalPresenter } from './useWishMenuModalPresenter';

jest.mock('@/platform/clipboard');
jest.mock('@/platform/links', () => ({ openUncheckedUrl: jest.fn().mockResolvedValue(undefined) }));

const cancelled = { message_type: 'menu_cancelled' };
const manifest: WishMenuManifest = {
  type: 'post_action_menu',
  items: [],
  cancel_action: cancelled,
};

function openMenu() {
  const callbacks = {
    dispatchNativeBridgeAction: jest.fn(),
    showNotification: jest.fn(),
    showAlert: jest.fn(),
    showReportPanel: jest.fn(),
    handleWishEditManifest: jest.fn(),
    setSlideshowUrl: jest.fn(),
    onEditWish: jest.fn(),
  };
  const { result } = renderHook(() => useWishMenuModalPresenter(callbacks));
  act(() => result.current.showWishMenu(manifest));
  const press = (action: WishMenuAction, actionHandledNatively = true) =>
    act(async () =>
      result.current.onPressActionItem({
        type: 'menu_item',
        key: 'entry',
        icon: '',
        name: '',
        action,
        actionHandledNatively,
      }),
    );
  const getPageMessages = () => callbacks.dispatchNativeBridgeAction.mock.calls.flat();
  return { callbacks, menu: result, press, getPageMessages };
}

it('notifies the page once when the user closes the menu without choosing an item', () => {
  const { menu, getPageMessages } = openMenu();
  act(() => menu.current.onRequestClose());

  expect(menu.current.visible).toBe(false);
  expect(getPageMessages()).toEqual([cancelled]);
});

it('calls onEditWish before it sends an edit action to the page', async () => {
  const { callbacks, press, getPageMessages } = openMenu();
  const edit = { message_type: 'edit_post', post_id: 101 };
  callbacks.onEditWish.mockImplementation(() => expect(getPageMessages()).toEqual([]));

  await press(edit, false);
  expect(callbacks.onEditWish).toHaveBeenCalledWith(101);
  expect(getPageMessages()).toEqual([edit]);
});

const url = 'https://corkel.test/ann/plans/wish/101';
type Outcome = (callbacks: ReturnType<typeof openMenu>['callbacks']) => unknown;

it.each<[WishMenuAction, Outcome, unknown]>([
  [{ message_type: 'copy_post_link_to_clipboard', url }, () => writeClipboard, url],
  [{ message_type: 'share_static_attachment', url }, () => ShareManager.download, url],
  [{ message_type: 'start_slideshow', url }, (callbacks) => callbacks.setSlideshowUrl, url],
  [
    { message_type: 'transfer_post', launch_manifest: { wish_id: 101 } },
    (callbacks) => callbacks.handleWishEditManifest,
    { wish_id: 101 },
  ],
  [
    {
      message_type: 'open_location_in_map_app',
      location_point: { latitude: 48.85, longitude: 2.35 },
      location_name: 'Main Square',
    },
    () => openUncheckedUrl,
    'geo:0,0?q=48.85,2.35(Main Square)',
  ],
])('performs %j in the app, then notifies the page', async (action, outcome, argument) => {
  jest.spyOn(ShareManager, 'download').mockResolvedValue();
  const { callbacks, menu, press, getPageMessages } = openMenu();
  await press(action);

  expect(outcome(callbacks)).toHaveBeenCalledWith(argument);
  expect(menu.current.visible).toBe(false);
  expect(getPageMessages()).toEqual([cancelled]);
});

it('asks for confirmation before it sends the deletion to the page', async () => {
  const { callbacks, press, getPageMessages } = openMenu();
  const deletion = { message_type: 'delete_post' };
  const buttons = [
    { title: 'Cancel', style: 'cancel', action: cancelled },
    { title: 'Delete', style: 'destructive', action: deletion },
  ];
  const question = { type: 'alert', title: 'Delete this post?', body: 'For good.', buttons };
  await press({ message_type: 'ask_to_delete', launch_manifest: question });
  expect(getPageMessages()).toEqual([]);

  const [, deleteButton] = callbacks.showAlert.mock.lastCall![0].buttons;
  deleteButton.onPress();
  expect(deleteButton).toMatchObject({ title: 'Delete', style: 'destructive' });
  expect(getPageMessages()).toEqual([deletion]);
});
