export type MenuRect = { x: number; y: number; width: number; height: number };

/**
 * An action defined by the board's web page. The app either performs it itself or sends it back to the page unchanged.
 */
export type WishMenuAction = { message_type: string; [field: string]: unknown };

export type WishMenuItem = {
  type: 'menu_item';
  key: string;
  /** The name of an icon in the icon font. */
  icon: string;
  name: string;
  style?: string;
  action: WishMenuAction;
  actionHandledNatively?: boolean;
};

export type WishMenuColor = {
  label: 'red' | 'orange' | 'green' | 'blue' | 'purple' | 'no-color';
  action: WishMenuAction;
};

export type WishMenuColorItem = {
  type: 'color_menu_item';
  key: string;
  colors: WishMenuColor[];
};

/** A post's menu, as described by the board's web page. */
export type WishMenuManifest = {
  type: 'post_action_menu' | 'expanded_post_action_menu';
  /** The position of the post on the page. */
  element?: MenuRect;
  items: { key: string; menuItems: (WishMenuItem | WishMenuColorItem)[] }[];
  /** Sent to the page when the user closes the menu without choosing an item. */
  cancel_action?: WishMenuAction;
};

/** Where to show the menu on tablets: beside or below a rectangle in the window. */
export type MenuPopoverOptions = { triggerRect: MenuRect; placement: 'sideBySide' | 'bottom' };

/** The confirmation dialog for a deletion. When the user presses a button, its action is sent to the page. */
export type DeletionManifest = {
  type: string;
  title: string;
  body: string;
  buttons: { title: string; style?: string; action: WishMenuAction }[];
};

/**
 * Describes the post that the user wants to copy or move to another board. The fields have no types here, because only
 * the panel for copying posts reads them.
 */
export type WishEditManifest = Record<string, unknown>;

/** The menu actions that the app performs itself. */
export type NativeMenuAction =
  | {
      message_type:
        | 'copy_post_link_to_clipboard'
        | 'share_post_link'
        | 'share_static_attachment'
        | 'share_attachment_link'
        | 'start_slideshow';
      url: string;
    }
  | { message_type: 'ask_to_delete'; launch_manifest: DeletionManifest }
  | { message_type: 'copy_post' | 'transfer_post'; launch_manifest: WishEditManifest }
  | { message_type: 'report_post'; wall_public_key: string; wish_id: number }
  | {
      message_type: 'open_location_in_map_app';
      location_point: { latitude: number; longitude: number };
      location_name: string;
    };
