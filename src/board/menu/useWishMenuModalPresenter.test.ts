import { act, renderHook } from '@testing-library/react-native';
import { ShareManager } from '@/core/ShareManager';
import { writeClipboard } from '@/platform/clipboard';
import { openAppLink } from '@/platform/links';
import type { WishMenuAction, WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { useWishMenuModalPresenter } from './useWishMenuModalPresenter';

jest.mock('@/platform/clipboard');
jest.mock('@/platform/links', () => ({ openAppLink: jest.fn().mockResolvedValue(undefined) }));

const cancelled = { message_type: 'menu_cancelled' };
const manifest: WishMenuManifest = {
  type: 'post_action_menu',
  items: [],
  cancel_action: cancelled,
};

function openMenu() {
  const host = {
    dispatchNativeBridgeAction: jest.fn(),
    showNotification: jest.fn(),
    showAlert: jest.fn(),
    showReportPanel: jest.fn(),
    handleWishEditManifest: jest.fn(),
    setSlideshowUrl: jest.fn(),
    onEditWish: jest.fn(),
  };
  const { result } = renderHook(() => useWishMenuModalPresenter(host));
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
  const toldPage = () => host.dispatchNativeBridgeAction.mock.calls.flat();
  return { host, menu: result, press, toldPage };
}

it('tells the page once that nothing was chosen', () => {
  const { menu, toldPage } = openMenu();
  act(() => menu.current.onRequestClose());

  expect(menu.current.visible).toBe(false);
  expect(toldPage()).toEqual([cancelled]);
});

it('hands back what the page does itself, and says first which post will be edited', async () => {
  const { host, press, toldPage } = openMenu();
  const edit = { message_type: 'edit_post', post_id: 101 };
  host.onEditWish.mockImplementation(() => expect(toldPage()).toEqual([]));

  await press(edit, false);
  expect(host.onEditWish).toHaveBeenCalledWith(101);
  expect(toldPage()).toEqual([edit]);
});

const url = 'https://corkel.test/ann/plans/wish/101';
type Outcome = (host: ReturnType<typeof openMenu>['host']) => unknown;

it.each<[WishMenuAction, Outcome, unknown]>([
  [{ message_type: 'copy_post_link_to_clipboard', url }, () => writeClipboard, url],
  [{ message_type: 'share_static_attachment', url }, () => ShareManager.download, url],
  [{ message_type: 'start_slideshow', url }, (host) => host.setSlideshowUrl, url],
  [
    { message_type: 'transfer_post', launch_manifest: { wish_id: 101 } },
    (host) => host.handleWishEditManifest,
    { wish_id: 101 },
  ],
  [
    {
      message_type: 'open_location_in_map_app',
      location_point: { latitude: 48.85, longitude: 2.35 },
      location_name: 'Main Square',
    },
    () => openAppLink,
    'geo:0,0?q=48.85,2.35(Main Square)',
  ],
])('does %j, and then lets the page go on', async (action, outcome, argument) => {
  jest.spyOn(ShareManager, 'download').mockResolvedValue();
  const { host, menu, press, toldPage } = openMenu();
  await press(action);

  expect(outcome(host)).toHaveBeenCalledWith(argument);
  expect(menu.current.visible).toBe(false);
  expect(toldPage()).toEqual([cancelled]);
});

it('asks before a deletion, and sends only the answer', async () => {
  const { host, press, toldPage } = openMenu();
  const deletion = { message_type: 'delete_post' };
  const buttons = [
    { title: 'Cancel', style: 'cancel', action: cancelled },
    { title: 'Delete', style: 'destructive', action: deletion },
  ];
  const question = { type: 'alert', title: 'Delete this post?', body: 'For good.', buttons };
  await press({ message_type: 'ask_to_delete', launch_manifest: question });
  expect(toldPage()).toEqual([]);

  const [, deleteButton] = host.showAlert.mock.lastCall![0].buttons;
  deleteButton.onPress();
  expect(deleteButton).toMatchObject({ title: 'Delete', style: 'destructive' });
  expect(toldPage()).toEqual([deletion]);
});
