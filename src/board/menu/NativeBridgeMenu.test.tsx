import { fireEvent, render, screen } from '@testing-library/react-native';
import { showSystemAlert } from '@/platform/systemAlert';
import { NativeBridgeMenu, type AlertSheetManifest } from './NativeBridgeMenu';

jest.mock('@/platform/systemAlert');

const cancelled = { message_type: 'menu_cancelled' };
const toFront = { message_type: 'bring_post_to_front', post_id: 7 };
const paint = { message_type: 'set_color', color: 'red', keep_menu_open: true };
const copy = { message_type: 'copy_post', launch_manifest: { post_id: 7 } };
const expand = { message_type: 'show_expanded_post', post_id: 7 };
const deletion = { message_type: 'delete_post', post_id: 7 };
const question = {
  title: 'Delete post?',
  body: 'For good.',
  buttons: [
    { name: 'Delete', style: 'destructive', action: deletion },
    { name: 'Cancel', style: 'cancel' },
  ],
};

const manifest: AlertSheetManifest = {
  items: [
    { type: 'menu_item', name: 'To front', action: toFront },
    { type: 'menu_item', name: 'Copy', action: copy },
    { type: 'menu_item', name: 'Expand', action: expand },
    { type: 'menu_divider' },
    { type: 'color_menu_item', colors: [{ color_as_rgb: 'rgb(255, 0, 0)', action: paint }] },
    {
      type: 'menu_item',
      name: 'Delete',
      action: { message_type: 'ask_to_delete', launch_manifest: question },
    },
    { type: 'menu_item', name: '__cancel', action: cancelled },
  ],
  cancel_action: cancelled,
};

function openMenu() {
  const events: unknown[] = [];
  render(
    <NativeBridgeMenu
      manifest={manifest}
      execute={(script) => events.push(JSON.parse(/receiveMessage\((.*)\)$/.exec(script)![1]!))}
      close={() => events.push('closed')}
      edit={(launchManifest) => events.push({ edit: launchManifest })}
      showExpandedPost={(message) => events.push({ expand: message })}
    />,
  );
  return events;
}

it.each([
  ['To front', [toFront, cancelled, 'closed']],
  ['rgb(255, 0, 0)', [paint]],
  ['Copy', [cancelled, 'closed', { edit: { post_id: 7 } }]],
  ['Expand', [{ expand }]],
])(
  'runs the action of the entry "%s", and closes the menu unless the action keeps it open',
  (name, outcome) => {
    const events = openMenu();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(events).toEqual(outcome);
  },
);

it('asks for confirmation before it sends the deletion to the page', () => {
  const events = openMenu();
  fireEvent.press(screen.getByRole('button', { name: 'Delete' }));
  expect(events).toEqual([]);

  const [, , buttons] = jest.mocked(showSystemAlert).mock.lastCall!;
  buttons![1]!.onPress!();
  expect(events).toEqual([]);
  buttons![0]!.onPress!();
  expect(events).toEqual([deletion, cancelled, 'closed']);
});
