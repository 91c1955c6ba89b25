/*
 * Builds the menus for posts and sections as plain data for the app to draw. `postMenu` gathers
 * the rows from `editItems` and `shareItems`, adds its own and drops groups that end up empty;
 * `sectionMenu` builds a flatter structure. Each action carries a `message_type` plus the IDs or
 * data needed to carry it out, so the receiver doesn't have to remember which menu was open.
 * Rights and board settings are read from `page` on each call, so a menu reflects the moment it
 * was opened.
 */
import type { WishMenuItem, WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { page, type PostOnPage, type SectionOnPage } from './page';

/**
 * The visible part of an item. `createMenuItem` fills in the omitted fields so that an item's key
 * and its action's message can't differ.
 */
type Row = Omit<WishMenuItem, 'type' | 'key' | 'action'>;

const createMenuItem = (
  message_type: string,
  fields: object,
  { name, ...look }: Row,
): WishMenuItem => ({
  type: 'menu_item',
  key: message_type,
  name,
  ...look,
  action: { message_type, ...fields },
});

/**
 * Returns a menu item that the app handles itself. When the user selects any other item, the app sends a message to the
 * page.
 */
const createAppMenuItem = (message_type: string, icon: string, name: string, fields: object) =>
  createMenuItem(message_type, fields, { icon, name, actionHandledNatively: true });

/**
 * `no-color` stands for a post whose colour is null. `editItems` turns it back into null for the
 * action, and the filters use the same key.
 */
const colors = ['red', 'orange', 'green', 'blue', 'purple', 'no-color'] as const;

/**
 * Travels inside the `ask_to_delete` item as its `launch_manifest`, so choosing that item deletes
 * nothing yet. Only the Delete button's action carries `delete_post` and the post's ID.
 */
const deleteAlert = (post_id: number) => ({
  type: 'alert',
  title: 'Delete post?',
  body: 'This cannot be undone.',
  buttons: [
    { title: 'Cancel', style: 'cancel', action: { message_type: 'menu_cancelled' } },
    { title: 'Delete', style: 'destructive', action: { message_type: 'delete_post', post_id } },
  ],
});

const copyManifest = (action: string, { id, author_id }: PostOnPage) => ({
  launch_manifest: { metadata: { action, post_id: id, author_id } },
});

/**
 * Authors may change their own posts even without edit rights on the board. Approving is stricter:
 * `editItems` checks `page.canIEdit` itself, so authors without that right don't get the item.
 */
const canEdit = (post: PostOnPage) => page.canIEdit || post.author_id === page.userId;

function editItems(post: PostOnPage): WishMenuManifest['items'][number]['menuItems'] {
  const post_id = post.id;
  return [
    createMenuItem('edit_post', { post_id }, { icon: 'pencil_outline', name: 'Edit post' }),
    {
      type: 'color_menu_item',
      key: 'colors',
      colors: colors.map((label) => ({
        label,
        action: { message_type: 'color_post', post_id, color: label === 'no-color' ? null : label },
      })),
    },
    ...(page.wall.viz === 'map'
      ? [
          createMenuItem(
            'change_location',
            { post_id },
            { icon: 'location', name: 'Change location' },
          ),
        ]
      : []),
    ...(page.canIEdit && !post.published
      ? [createMenuItem('approve_post', { post_id }, { icon: 'checkmark', name: 'Approve post' })]
      : []),
  ];
}

/**
 * Needs no edit rights, so every post menu includes these items. `location_point` must be an
 * object, because `in` throws on null; a post without a location has an empty object, which leaves
 * out the map item.
 */
function shareItems({ permalink: url, attachment, ...post }: PostOnPage): WishMenuItem[] {
  const { location_point, location_name } = post;
  const slideshow = `${page.wall.links.show}/slideshow?post=${post.id}`;
  return [
    createAppMenuItem('copy_post_link_to_clipboard', 'link', 'Copy link', { url }),
    createAppMenuItem('share_post_link', 'share_outline', 'Share post', { url }),
    createAppMenuItem('start_slideshow', 'play_outline', 'Start slideshow from here', {
      url: slideshow,
    }),
    ...(attachment
      ? [
          createAppMenuItem('share_static_attachment', 'upload', 'Save attachment', {
            url: attachment,
          }),
        ]
      : []),
    ...('latitude' in location_point
      ? [
          createAppMenuItem('open_location_in_map_app', 'map-outline', 'Open in maps', {
            location_point,
            location_name,
          }),
        ]
      : []),
  ];
}

export function postMenu(type: WishMenuManifest['type'], post: PostOnPage): WishMenuManifest {
  const isEditable = canEdit(post);
  const copy = copyManifest('copy_post', post);
  const transfer = copyManifest('transfer_post', post);
  const report = { wall_public_key: page.wall.public_key, wish_id: post.id };
  // The order of these keys is the order of the groups in the menu, because `Object.entries` keeps
  // insertion order for such names. For a visitor with no user ID and no edit rights, `change` and
  // `move` stay empty and are filtered out below, leaving `use` and `end`.
  const groups = {
    change: isEditable ? editItems(post) : [],
    use: shareItems(post),
    move: [
      ...(page.userId
        ? [createAppMenuItem('copy_post', 'create_to_front', 'Duplicate post', copy)]
        : []),
      ...(isEditable
        ? [createAppMenuItem('transfer_post', 'forward', 'Transfer post', transfer)]
        : []),
    ],
    end: [
      createAppMenuItem('report_post', 'flag-outline', 'Report post', report),
      ...(isEditable
        ? [
            {
              ...createAppMenuItem('ask_to_delete', 'delete', 'Delete post', {
                launch_manifest: deleteAlert(post.id),
              }),
              style: 'destructive',
            },
          ]
        : []),
    ],
  };
  return {
    type,
    element: getCardBounds(post),
    items: Object.entries(groups)
      .filter(([, menuItems]) => menuItems.length > 0)
      .map(([key, menuItems]) => ({ key, menuItems })),
    cancel_action: { message_type: 'menu_cancelled' },
  };
}

/**
 * Measures the first element with this `data-post`, relative to the viewport, so the result is
 * valid only until the page scrolls or is laid out again. Returns undefined if the post isn't
 * drawn, for example because a filter hides it.
 */
function getCardBounds({ id }: PostOnPage) {
  const card = document.querySelector(`[data-post="${id}"]`);
  if (!card) return undefined;
  const { x, y, width, height } = card.getBoundingClientRect();
  // Builds a plain object because a DOMRect keeps these values in prototype getters, which
  // spreading would miss.
  return { x, y, width, height };
}

const createSectionMenuItem = (name: string, message_type: string, section_id: number) => ({
  type: 'menu_item',
  name,
  action: { message_type, section_id },
});

/** Returns a section's menu. The app expects an older format for it than for a post's menu. */
export function sectionMenu({ id }: SectionOnPage) {
  // The position decides which moves are offered. Of three sections, index 0 gets only "Move
  // right", index 1 gets both and index 2 only "Move left"; a lone section gets neither.
  const index = page.sections.findIndex((section) => section.id === id);
  return {
    items: [
      createSectionMenuItem('Rename section', 'edit_section', id),
      ...(index > 0 ? [createSectionMenuItem('Move left', 'move_section_left', id)] : []),
      ...(index < page.sections.length - 1
        ? [createSectionMenuItem('Move right', 'move_section_right', id)]
        : []),
      { type: 'menu_divider' },
      {
        type: 'menu_item',
        name: 'Delete section',
        action: {
          message_type: 'ask_to_delete',
          launch_manifest: {
            title: 'Delete section?',
            body: 'Its posts move to the first section.',
            buttons: [
              { name: 'Cancel', style: 'cancel', action: { message_type: 'menu_cancelled' } },
              {
                name: 'Delete',
                style: 'destructive',
                action: { message_type: 'delete_section', section_id: id },
              },
            ],
          },
        },
      },
    ],
    cancel_action: { message_type: 'menu_cancelled' },
  };
}
