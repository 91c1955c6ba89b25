import { useState } from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import type {
  MenuPopoverOptions,
  WishMenuColor,
  WishMenuColorItem,
  WishMenuItem,
  WishMenuManifest,
} from '@/surface/menu/WishMenuManifest';
import { getErrorAlertOptions } from '@/ui/dialogs/getErrorAlertOptions';
import { useMenuActionHandler, type MenuActionCallbacks } from './useMenuActionHandler';

type WishMenuCallbacks = MenuActionCallbacks & {
  /** Called when the user chooses to edit a post, before the web page is notified. */
  onEditWish?: (wishId: number) => void;
};

/** Returns the state and handlers of a post's menu. The web page defines the entries and receives the user's choice. */
export function useWishMenuModalPresenter({ onEditWish, ...callbacks }: WishMenuCallbacks) {
  const { dispatchNativeBridgeAction } = callbacks;
  const runNatively = useMenuActionHandler(callbacks);
  const formFactor = useFormFactor();
  const [manifest, setManifest] = useState<WishMenuManifest | null>(null);
  const [popoverOptions, setPopoverOptions] = useState<MenuPopoverOptions | null>(null);

  function hideWishMenu() {
    setManifest(null);
    setPopoverOptions(null);
  }

  function cancel() {
    if (manifest?.cancel_action) dispatchNativeBridgeAction(manifest.cancel_action);
  }

  return {
    visible: manifest !== null,
    manifest,
    showAsPopover: formFactor === 'tablet' && popoverOptions !== null,
    triggerRect: popoverOptions?.triggerRect,
    placement: popoverOptions?.placement,
    setPopoverOptions,
    hideWishMenu,

    showWishMenu(next: WishMenuManifest, options?: MenuPopoverOptions) {
      if (options) setPopoverOptions(options);
      setManifest(next);
    },

    onRequestClose() {
      cancel();
      hideWishMenu();
    },

    onPressActionItem({ action, actionHandledNatively }: WishMenuItem) {
      if (actionHandledNatively) {
        runNatively(action)
          .then((isDone) => isDone && cancel())
          .catch((error) => callbacks.showAlert(getErrorAlertOptions(error)));
      } else {
        if (action.message_type === 'edit_post') onEditWish?.(action.post_id as number);
        dispatchNativeBridgeAction(action);
      }
      hideWishMenu();
    },

    onPressColorItem(_item: WishMenuColorItem, { action }: WishMenuColor) {
      dispatchNativeBridgeAction(action);
      hideWishMenu();
    },
  };
}
