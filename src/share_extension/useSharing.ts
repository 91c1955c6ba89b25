import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSamePerson } from '@/core/whileHere';
import type { ListedWall } from '@/dashboard/boards/listedWall';
import { useTranslation } from '@/i18n/IntlProvider';
import { close, comeToFront } from '@/platform/shareExtension';
import { showSystemAlert } from '@/platform/systemAlert';
import type { SharedItem } from './sharedItems';
import { useCheckQuota } from './useCheckQuota';
import { useNotification } from './useNotification';
import { useSharedItems } from './useSharedItems';
import { useUpload } from './useUpload';

const isPost = ({ type }: SharedItem) => type !== 'error';

/** Loads what another app shares, and puts it on the board that the person picks. */
export function useSharing(token: string | null) {
  const { __ } = useTranslation();
  const { sharedItems, fetchSharedItems } = useSharedItems();
  const checkQuota = useCheckQuota();
  const { startUploading, totalProgress } = useUpload(token);
  const notify = useNotification();
  const isMounted = useIsMounted();
  const wantedItems = useRef<Promise<SharedItem[]>>(null);
  const [pickedWall, setPickedWall] = useState<ListedWall>();
  const [allowedItems, setAllowedItems] = useState<SharedItem[]>();
  const [isJustBack, setIsJustBack] = useState(false);

  // An alert or an upload can outlive its share, and must not close the one that is open by then.
  const closeShare = () => void (isMounted.current && close());

  /** Whoever picks a board meanwhile waits for the same load, and for the same answer. */
  function loadItems() {
    wantedItems.current ??= fetchSharedItems()
      .then(tellWhatIsMissing)
      .catch((failure) => {
        wantedItems.current = null;
        throw failure;
      });
    return wantedItems.current;
  }

  // Whoever picks a board loads them again, and hears what is wrong.
  const loadAtOnce = useEffectEvent(() => void loadItems().catch(() => {}));
  useEffect(() => loadAtOnce(), []);

  /** Gives them back once the person wants to share what is there. */
  async function tellWhatIsMissing(items: SharedItem[]) {
    if (items.every(isPost)) return items;
    return new Promise<SharedItem[]>((resolve) => {
      const goOn = () => resolve(items);
      const closeButton = { text: __('Close'), onPress: closeShare };
      const [message, buttons] = items.some(isPost)
        ? [
            __('One or more shared items could not be loaded, continue anyways?'),
            [closeButton, { text: __('Continue'), onPress: backToBoards(goOn) }],
          ]
        : [__('Sorry the shared items could not be loaded, please try again.'), [closeButton]];
      showSystemAlert(__('Uh Oh!'), message, buttons, { cancelable: false });
    });
  }

  /** Does not go on once the person has signed out. */
  async function publishOn(wall: ListedWall) {
    const items = await whileSamePerson(loadItems());
    const allowed = await whileSamePerson(checkQuota(wall, items));
    setAllowedItems(allowed);
    await whileSamePerson(startUploading(allowed, wall));
    // Without a notice the posts are there all the same.
    if (allowed.some(isPost)) await whileSamePerson(notify(wall).catch(() => {}));
  }

  async function selectWall(wall: ListedWall) {
    setPickedWall(wall);
    try {
      await publishOn(wall);
    } catch (failure) {
      return tellFailure(failure);
    }
    closeShare();
  }

  /**
   * For a button of an alert over the boards: the second of two quick taps on it must not pick the one beneath. Whoever
   * has gone on to the main app reads the alert there.
   */
  const backToBoards = (react: () => void) => () => {
    comeToFront();
    setIsJustBack(true);
    setTimeout(() => setIsJustBack(false), 300);
    react();
  };

  function tellFailure(failure: unknown) {
    const buttons = [
      { text: __('Cancel'), onPress: closeShare },
      { text: __('Try Again'), onPress: backToBoards(() => setPickedWall(undefined)) },
    ];
    showSystemAlert(
      __('Uh Oh!'),
      failureText(failure, __('There was an unknown issue uploading.')),
      isMounted.current ? buttons : undefined,
      { cancelable: false },
    );
  }

  const numberOfPosts = (allowedItems ?? sharedItems).filter(isPost).length;
  return { pickedWall, numberOfPosts, totalProgress, selectWall, isJustBack };
}
