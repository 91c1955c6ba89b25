import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSameUser } from '@/core/whileSameScreen';
import type { ListedWall } from '@/dashboard/boards/listedWall';
import { useTranslation } from '@/i18n/IntlProvider';
import { close, showShareScreen } from '@/platform/shareExtension';
import { showSystemAlert } from '@/platform/systemAlert';
import type { SharedItem } from './sharedItems';
import { useCheckQuota } from './useCheckQuota';
import { useNotification } from './useNotification';
import { useSharedItems } from './useSharedItems';
import { useUpload } from './useUpload';

const isPostable = ({ type }: SharedItem) => type !== 'error';

export function useShareToBoard(token: string | null) {
  const { __ } = useTranslation();
  const { sharedItems, fetchSharedItems } = useSharedItems();
  const checkQuota = useCheckQuota();
  const { startUploading, totalProgress } = useUpload(token);
  const notify = useNotification();
  const isMounted = useIsMounted();
  const itemsRequest = useRef<Promise<SharedItem[]>>(null);
  const [pickedWall, setPickedWall] = useState<ListedWall>();
  const [allowedItems, setAllowedItems] = useState<SharedItem[]>();
  const [areTapsBlocked, setAreTapsBlocked] = useState(false);

  // An alert or upload can outlast the share screen that started it, and must not close a newer share screen.
  const closeShareScreen = () => void (isMounted.current && close());

  /**
   * Loads the items only once, even if the user picks a board before they have loaded. A second request would show the
   * alert about missing items again.
   */
  function loadItems() {
    itemsRequest.current ??= fetchSharedItems()
      .then(confirmMissingItems)
      .catch((failure) => {
        itemsRequest.current = null;
        throw failure;
      });
    return itemsRequest.current;
  }

  // Ignore errors here: when the user picks a board, the items are loaded again, and an alert shows the error.
  const loadImmediately = useEffectEvent(() => void loadItems().catch(() => {}));
  useEffect(() => loadImmediately(), []);

  /** If some items couldn't be loaded, asks the user whether to share the rest, and resolves only if they continue. */
  async function confirmMissingItems(items: SharedItem[]) {
    if (items.every(isPostable)) return items;
    return new Promise<SharedItem[]>((resolve) => {
      const continueSharing = () => resolve(items);
      const closeButton = { text: __('Close'), onPress: closeShareScreen };
      const [message, buttons] = items.some(isPostable)
        ? [
            __('One or more shared items could not be loaded, continue anyways?'),
            [closeButton, { text: __('Continue'), onPress: returnToBoards(continueSharing) }],
          ]
        : [__('Sorry the shared items could not be loaded, please try again.'), [closeButton]];
      showSystemAlert(__('Uh Oh!'), message, buttons, { cancelable: false });
    });
  }

  /** Posts the shared items to the board. Stops if the user signs out. */
  async function postItems(wall: ListedWall) {
    const items = await whileSameUser(loadItems());
    const allowed = await whileSameUser(checkQuota(wall, items));
    setAllowedItems(allowed);
    await whileSameUser(startUploading(allowed, wall));
    // The posts are already published, so ignore an error from the notification.
    if (allowed.some(isPostable)) await whileSameUser(notify(wall).catch(() => {}));
  }

  async function selectWall(wall: ListedWall) {
    setPickedWall(wall);
    try {
      await postItems(wall);
    } catch (failure) {
      return showFailure(failure);
    }
    closeShareScreen();
  }

  /**
   * Wraps the handler of an alert's button. Shows the share screen again, because the alert may have opened over the
   * main app. Also ignores taps for a moment so that a double tap doesn't pick the board below the button.
   */
  const returnToBoards = (onPress: () => void) => () => {
    showShareScreen();
    setAreTapsBlocked(true);
    setTimeout(() => setAreTapsBlocked(false), 300);
    onPress();
  };

  function showFailure(failure: unknown) {
    const buttons = [
      { text: __('Cancel'), onPress: closeShareScreen },
      { text: __('Try Again'), onPress: returnToBoards(() => setPickedWall(undefined)) },
    ];
    showSystemAlert(
      __('Uh Oh!'),
      failureText(failure, __('There was an unknown issue uploading.')),
      isMounted.current ? buttons : undefined,
      { cancelable: false },
    );
  }

  const numberOfPosts = (allowedItems ?? sharedItems).filter(isPostable).length;
  return { pickedWall, numberOfPosts, totalProgress, selectWall, areTapsBlocked };
}
