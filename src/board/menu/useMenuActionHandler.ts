import { showMessage } from '@/core/requests/alerts';
import { ShareManager } from '@/core/ShareManager';
import { shareLink } from '@/core/shareLink';
import { useTranslation } from '@/i18n/IntlProvider';
import { writeClipboard } from '@/platform/clipboard';
import { isIOS } from '@/platform/device';
import { openOtherApp } from '@/links/openOtherApp';
import { shareText } from '@/platform/shareSheet';
import type {
  DeletionManifest,
  NativeMenuAction,
  WishEditManifest,
  WishMenuAction,
} from '@/surface/menu/WishMenuManifest';
import type { AlertOptions } from '@/ui/dialogs/BaseDialog';
import { warningSign } from '@/ui/dialogs/warningSign';
import type { NotificationOptions } from '@/ui/notifications/NotificationItem';

export type MenuActionCallbacks = {
  /** Sends an action to the board's web page. */
  dispatchNativeBridgeAction: (action: WishMenuAction) => void;
  showNotification: (options: NotificationOptions) => void;
  showAlert: (options: AlertOptions) => void;
  showReportPanel: (wallPublicKey: string, wishId: number) => void;
  handleWishEditManifest: (manifest: WishEditManifest) => void;
  setSlideshowUrl: (url: string) => void;
};

/**
 * Returns a function that performs a menu action in the app instead of the web page. It resolves to true if the caller
 * must then notify the page.
 */
export function useMenuActionHandler(callbacks: MenuActionCallbacks) {
  const { __ } = useTranslation();

  return async function runNatively(menuAction: WishMenuAction): Promise<boolean> {
    const action = menuAction as NativeMenuAction;
    switch (action.message_type) {
      case 'copy_post_link_to_clipboard':
        await writeClipboard(action.url);
        callbacks.showNotification({ text: __('Link copied to clipboard'), icon: 'checkmark' });
        return true;
      case 'share_post_link':
        void shareLink(action.url);
        return true;
      case 'share_static_attachment':
        callbacks.showNotification({ text: __('Downloading...') });
        void ShareManager.download(action.url);
        return true;
      case 'share_attachment_link':
        shareText(action.url).catch(showMessage);
        return true;
      case 'copy_post':
      case 'transfer_post':
        callbacks.handleWishEditManifest(action.launch_manifest);
        return true;
      case 'start_slideshow':
        callbacks.setSlideshowUrl(action.url);
        return true;
      case 'report_post':
        callbacks.showReportPanel(action.wall_public_key, action.wish_id);
        return true;
      case 'open_location_in_map_app':
        void openOtherApp(getMapUrl(action));
        return true;
      case 'ask_to_delete':
        callbacks.showAlert(
          createDeletionAlert(action.launch_manifest, callbacks.dispatchNativeBridgeAction),
        );
        return false; // the page is notified when the user answers
      default:
        return false;
    }
  };
}

function getMapUrl({ location_point: { latitude, longitude }, location_name: name }: MapAction) {
  return isIOS
    ? `maps://0,0?q=${name}@${latitude},${longitude}`
    : `geo:0,0?q=${latitude},${longitude}(${name})`;
}
type MapAction = Extract<NativeMenuAction, { message_type: 'open_location_in_map_app' }>;

const createDeletionAlert = (
  { type, title, body, buttons }: DeletionManifest,
  onAnswer: (action: WishMenuAction) => void,
): AlertOptions => ({
  emojiIcon: type === 'alert' ? warningSign : undefined,
  title,
  message: body,
  buttons: buttons.map(({ title, style, action }) => ({
    title,
    style: style === 'cancel' ? 'secondary' : style === 'destructive' ? 'destructive' : undefined,
    onPress: () => onAnswer(action),
  })),
});
