import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Settings } from '@/core/Settings';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { scaledTextSize } from '@/platform/device';
import { showSystemAlert } from '@/platform/systemAlert';
import type { SystemAlertButton } from '@/platform/systemAlertOptions';
import type { WishMenuAction } from '@/surface/menu/WishMenuManifest';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';
import { ActionSheet } from '@/ui/legacy/ActionSheet';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { innerFocusRing } from '@/ui/useFocusRing';

type Manifest = Record<string, unknown>;

/** The action of a menu entry. Most actions are sent back to the web page, which performs them. */
type MenuAction = WishMenuAction & { keep_menu_open?: boolean; launch_manifest?: Manifest };
type MenuColor = { color_as_rgb?: string; action?: MenuAction };
type MenuEntry =
  | { type: 'menu_item'; name: string; action?: MenuAction }
  | { type: 'color_menu_item'; colors: (MenuColor | undefined)[] }
  | { type: 'menu_divider' };

/**
 * A menu for a post or section, as described by the board's web page. This is the older of two formats. The newer one
 * is `WishMenuManifest`.
 */
export type AlertSheetManifest = { items: MenuEntry[]; cancel_action?: MenuAction };

type NativeBridgeMenuProps = {
  manifest: AlertSheetManifest;
  /** Runs a script in the board's web page. */
  execute: (script: string) => void;
  close: () => void;
  /** Opens the panel for copying or moving a post. */
  edit: (launchManifest?: Manifest) => void;
  showExpandedPost: (message: WishMenuAction) => void;
};

export function NativeBridgeMenu(props: NativeBridgeMenuProps) {
  const { manifest, execute, close, edit, showExpandedPost } = props;

  const sendToPage = (action: MenuAction) =>
    execute(`${Settings.NATIVE_BRIDGE}.receiveMessage(${JSON.stringify(action)})`);

  function cancelAndClose() {
    if (manifest.cancel_action) sendToPage(manifest.cancel_action);
    close();
  }

  function runAction(action: MenuAction) {
    switch (action.message_type) {
      case 'show_expanded_post':
        return showExpandedPost(action);
      case 'transfer_post':
      case 'copy_post':
        cancelAndClose();
        return edit(action.launch_manifest);
      default:
        sendToPage(action);
        if (!action.keep_menu_open) cancelAndClose();
    }
  }

  const handlePress = (action: MenuAction) =>
    action.message_type === 'ask_to_delete'
      ? askToDelete(action.launch_manifest, runAction)
      : runAction(action);

  return (
    <ActionSheet
      width={276}
      style={styles.sheet}
      showAnimationDuration={200}
      onDismiss={cancelAndClose}
    >
      {manifest.items.map((entry, index) => (
        <Fragment key={index}>
          {entry.type === 'menu_divider' && (
            <View className="h-hairline my-1" style={{ backgroundColor: UIColor.borderColor }} />
          )}
          {entry.type === 'color_menu_item' && (
            <ColorRow colors={entry.colors} onPress={handlePress} />
          )}
          {entry.type === 'menu_item' && entry.action && entry.name !== '__cancel' && (
            <MenuRow name={entry.name} action={entry.action} onPress={handlePress} />
          )}
        </Fragment>
      ))}
    </ActionSheet>
  );
}

type DeletionQuestion = {
  title: string;
  body: string;
  /** A button that only closes the question, such as "Cancel", may have no action. */
  buttons: { name: string; style?: SystemAlertButton['style']; action?: MenuAction }[];
};

/**
 * Asks the user to confirm a deletion. The menu stays open, and the page isn't notified until the user has answered.
 */
function askToDelete(question: Manifest | undefined, onAnswer: (action: MenuAction) => void) {
  if (!question) return;
  const { title, body, buttons } = question as DeletionQuestion;
  showSystemAlert(
    title,
    body,
    buttons.map(({ name, style, action }) => ({
      text: name,
      style,
      onPress: () => action && onAnswer(action),
    })),
    { cancelable: true },
  );
}

type PressProps = { onPress: (action: MenuAction) => void };

const MenuRow = ({ name, action, onPress }: PressProps & { name: string; action: MenuAction }) => (
  <PressableOpacity
    testID={`${name}.cellmenu`}
    accessibilityRole="button"
    className="min-h-12 px-4 gap-4 flex-row-natural items-center"
    style={innerFocusRing}
    onPress={() => onPress(action)}
  >
    <ImIcon name={getIconName(action)} size={24} color={UIColor.caption} />
    <Text allowFontScaling style={styles.name}>
      {name}
    </Text>
  </PressableOpacity>
);

const icons: Record<string, ImIconName> = {
  edit_post: 'edit',
  change_location: 'place',
  copy_post: 'copy',
  edit_section: 'edit',
  move_section_left: 'arrow_back',
  move_section_right: 'arrow_forward',
  edit_comment: 'edit',
  expand_post: 'expand',
  ask_to_delete: 'delete',
  connect_post: 'connect',
  delete_section: 'delete',
  transfer_post: 'send',
  disconnect_post: 'disconnect',
  send_post_to_back: 'send_to_back',
  bring_post_to_front: 'send_to_front',
  unset_as_cover: 'cover',
  set_as_cover: 'cover',
};

/** Actions that aren't listed above use their message type as the icon's name. */
const getIconName = ({ message_type }: MenuAction) =>
  icons[message_type] ?? (message_type as ImIconName);

const colorIndexes = [0, 1, 2, 3, 4, 5];

function ColorRow({ colors, onPress }: PressProps & { colors: (MenuColor | undefined)[] }) {
  const { __ } = useTranslation();
  const size = useFormFactor() === 'tablet' ? 24 : 40;

  return (
    <View className="min-h-14 px-3 flex-row-natural items-center justify-between">
      {colorIndexes.map((index) => {
        const { color_as_rgb: color, action } = colors[index] ?? {};
        return (
          <PressableOpacity
            key={index}
            accessibilityRole="button"
            accessibilityLabel={color ?? __('White')}
            disabled={!action}
            hitSlop={(44 - size) / 2}
            className="items-center justify-center rounded border"
            style={{
              width: size,
              height: size,
              borderColor: UIColor.darkGray,
              backgroundColor: color ?? UIColor.white,
            }}
            onPress={() => action && onPress(action)}
          >
            {!color && <ImIcon name="close" size={size / 2} color={UIColor.red} />}
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: '90%', paddingVertical: 4 },
  name: { flexShrink: 1, color: UIColor.body, fontSize: scaledTextSize(16) },
});
