import { type Dispatch, type RefObject, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { openProfileScreen } from '@/links/openProfileScreen';
import { useExpandedPostModalPresenter } from '@/post/presenter/useExpandedPostModalPresenter';
import type { ExpandedPostHandle } from '@/post/view/ExpandedPostModalContainer';
import { useReportPanelPresenter } from '@/post/report/useReportPanelPresenter';
import type { Wall } from '@/records/Wall';
import { clearExpandedPost, type CorkelAction } from '@/surface/corkel/corkelStore';
import type { WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import { isValidSlideshowUrl } from '@/surface/menu/isValidSlideshowUrl';
import type {
  MenuPopoverOptions,
  MenuRect,
  WishMenuManifest,
} from '@/surface/menu/WishMenuManifest';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import NotificationModule from '@/ui/notifications/NotificationContainer';
import type { CorkelScreen } from './CorkelScreen';
import type { MenuActionHost } from './menu/useNativeMenuActions';
import { useWishMenuModalPresenter } from './menu/useWishMenuModalPresenter';
import type { TellPage } from './useBoardWindows';

type PostOverlaysProps = {
  screen: RefObject<CorkelScreen | null>;
  wall?: Wall;
  tellPage: TellPage;
  surfaceState: WebViewSurfaceState;
  dispatch: Dispatch<CorkelAction>;
};

/**
 * What the app shows of single posts: an expanded one, their menus, slideshow and report. The expanded post is a window
 * of its own, so its menu and its report have their toasts and alerts there.
 */
export function usePostOverlays(props: PostOverlaysProps) {
  const { screen, wall, tellPage, surfaceState, dispatch } = props;
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';
  const expandedPost = useRef<ExpandedPostHandle>(null);
  const [slideshowUrl, setSlideshowUrl] = useState<string | null>(null);
  const slideshowProps = {
    visible: slideshowUrl !== null,
    uri: slideshowUrl ?? '',
    onDismiss() {},
    onRequestClose: () => setSlideshowUrl(null),
  };

  const hideExpandedPost = () => tellPage('hide_expanded_post');
  const showInExpandedPost: Pick<MenuActionHost, keyof ExpandedPostHandle> = {
    showNotification: (options) => expandedPost.current?.showNotification(options),
    showAlert: (options) => expandedPost.current?.showAlert(options),
  };

  const { showReportPanel, ...reportProps } = useReportPanelPresenter({
    showNotification: NotificationModule.show,
  });
  const { showReportPanel: reportExpandedPost, ...reportPanelProps } =
    useReportPanelPresenter(showInExpandedPost);

  const host = {
    dispatchNativeBridgeAction: (action: { message_type: string }) =>
      screen.current?.bridge.sendMessage(action),
    setSlideshowUrl,
  };
  const menu = useWishMenuModalPresenter({
    ...host,
    showNotification: NotificationModule.show,
    showAlert: AlertModule.showAlert,
    showReportPanel,
    handleWishEditManifest: (manifest) => screen.current?.panels.setEditPost(manifest),
  });
  const expandedPostMenu = useWishMenuModalPresenter({
    ...host,
    ...showInExpandedPost,
    showReportPanel: reportExpandedPost,
    handleWishEditManifest(manifest) {
      hideExpandedPost();
      screen.current?.panels.setEditPost(manifest);
    },
    onEditWish: hideExpandedPost,
  });

  // What was opened from a post ends with it, and does not lie over the next one.
  const expandedPostId = surfaceState.expandedPostData.expandedPost?.id;
  const [menuPostId, setMenuPostId] = useState(expandedPostId);
  if (menuPostId !== expandedPostId) {
    setMenuPostId(expandedPostId);
    expandedPostMenu.hideWishMenu();
    reportPanelProps.onDismiss();
  }

  const expandedPostProps = useExpandedPostModalPresenter({
    user: useSelector(selectCurrentUser),
    wall,
    wallUrlString: wall?.links.show,
    surfaceState,
    setExpandedPostId: (post_id) => tellPage('set_expanded_post_id', { post_id }),
    closeExpandedPostModal() {
      dispatch(clearExpandedPost());
      hideExpandedPost();
    },
    onOpenPostMenu(options?: MenuPopoverOptions) {
      if (expandedPostId === undefined) return;
      expandedPostMenu.setPopoverOptions(options ?? null);
      tellPage('show_post_action_menu', { post_id: expandedPostId });
    },
    onPressMention: openProfileScreen,
    wishMenuProps: expandedPostMenu,
    reportPanelProps,
    slideshowPanelProps: slideshowProps,
  });

  return {
    expandedPostProps: { ...expandedPostProps, ref: expandedPost },
    menuProps: menu,
    reportProps,
    // Over an expanded post its own layer shows it.
    slideshowProps: {
      ...slideshowProps,
      visible: slideshowProps.visible && !expandedPostProps.visible,
    },
    showReportPanel,

    showSlideshow(url: string) {
      if (isValidSlideshowUrl(url)) setSlideshowUrl(url);
      else NotificationModule.show({ text: __('Invalid Slideshow link') });
    },

    /** A menu of the board comes twice: the second time with the place of its post in the window. */
    showMenu(manifest: WishMenuManifest, place?: MenuRect) {
      if (manifest.type === 'expanded_post_action_menu' && expandedPostId !== undefined) {
        expandedPostMenu.showWishMenu(manifest);
      }
      if (manifest.type !== 'post_action_menu') return;
      const triggerRect = place ?? manifest.element;
      const isPopover = isTablet && triggerRect;
      menu.showWishMenu(manifest, isPopover ? { triggerRect, placement: 'sideBySide' } : undefined);
    },
  };
}
