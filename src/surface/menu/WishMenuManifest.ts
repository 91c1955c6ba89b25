export type MenuRect = { x: number; y: number; width: number; height: number };

/** What the board's page wants done. The app hands it back unchanged, unless it does it itself. */
export type WishMenuAction = { message_type: string; [field: string]: unknown };

export type WishMenuItem = {
  type: 'menu_item';
  key: string;
  /** A glyph of the icon font. */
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

/** A post's menu, as the board's page describes it. */
export type WishMenuManifest = {
  type: 'post_action_menu' | 'expanded_post_action_menu';
  /** Where the post lies on the page. */
  element?: MenuRect;
  items: { key: string; menuItems: (WishMenuItem | WishMenuColorItem)[] }[];
  /** Tells the page that the menu closed without a choice. */
  cancel_action?: WishMenuAction;
};
