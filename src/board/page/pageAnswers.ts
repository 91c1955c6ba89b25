import { isForeignBoard } from '@/api/boards/rights';
import { ScreenPanel } from '@/core/store/screens';
import { readSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import type { CorkelScreen } from '../CorkelScreen';
import { openPageLink, type PageLink } from './openPageLink';

/** What the screen does when its page says something, by the message's type. */
export function pageAnswers(screen: CorkelScreen): Record<string, (message: any) => void> {
  const { bridge } = screen;
  // Of the screen as it is when the page speaks.
  const host = () => screen.props;
  let { postToExpand } = screen.props.route.params;

  return {
    page_ready() {
      bridge.setPageReady();
      // A page that has loaded anew has lost the window that dimmed the frame.
      if (screen.state.overlayColor) screen.setState({ overlayColor: undefined });
    },
    native_bridge_ready: () => bridge.setNativeBridgeReady(),
    post_surface_state({ surface_state }) {
      takeSurfaceState(screen, surface_state);
      if (postToExpand === undefined) return;
      const payload = { post_id: postToExpand };
      bridge.sendMessage({ message_type: 'set_expanded_post_id', payload });
      postToExpand = undefined;
    },
    update_active_contributors_list({ users }) {
      if (Array.isArray(users)) host().onUpdateContributorList(users);
    },

    edit_post: ({ postAttributes }) => screen.composer.beginEditingPost(postAttributes),
    open_map_location_picker: () => screen.panels.toggle(ScreenPanel.MAP_LOCATION_PICKER),
    open_post_reaction_dialog: ({ post_id }) =>
      screen.setState({ reactingPostId: post_id, isReacting: true }),
    show_comments_panel: ({ post }) => showComments(screen, post),

    show_action_menu: ({ payload }) => showActionMenu(screen, payload.manifest),
    show_alert_sheet({ manifest }) {
      if (Array.isArray(manifest.items)) {
        screen.panels.toggle(ScreenPanel.CELLMENU, { manifestData: manifest });
      }
    },
    show_content_picker: () => void screen.pageUpload.showDocumentPicker(),
    open_link: (link) => openLink(screen, link),

    post_filter_results: ({ payload }) => host().onUpdateSearchPostsCount(payload.postCount),
    post_filter_state: ({ payload }) => host().onUpdateSearchPostsFilterState(payload.filters),

    touchend: ({ is_first_vertical_touch: isFirst }) => {
      if (isFirst) screen.header.current?.collapse();
    },
    overlay_show: ({ payload }) => screen.setState({ overlayColor: payload.overlayColor }),
    overlay_hide: () => screen.setState({ overlayColor: undefined }),
  };
}

function takeSurfaceState(screen: CorkelScreen, told: Record<string, unknown>) {
  const surfaceState = readSurfaceState(told);
  // A foreign page has no say in whom the person is to the service.
  if (surfaceState.oauthToken && !isForeignBoard(screen.board)) {
    screen.props.onChangeToken(surfaceState.oauthToken);
  }
  screen.composer.setMayWrite(surfaceState.canIWrite);
  screen.props.updateSurfaceState(surfaceState);
}

/** The menu opens at once. Where its post lies in the window is known a moment later. */
function showActionMenu(screen: CorkelScreen, manifest: WishMenuManifest) {
  const { type, element, items } = manifest;
  if (!Array.isArray(items)) return;
  if (type === 'post_action_menu' && element) {
    screen.page.current?.measureInWindow((x, y) =>
      screen.props.onHandleWishMenuManifest(manifest, {
        ...element,
        x: x + element.x,
        y: y + element.y,
      }),
    );
  }
  screen.props.onHandleWishMenuManifest(manifest);
}

function showComments(screen: CorkelScreen, wish?: { id: number }) {
  if (!wish?.id) return console.warn('[CorkelScreen] handle native comments failed:');
  screen.setState({ wish });
  screen.panels.toggle(ScreenPanel.COMMENTS);
}

function openLink(screen: CorkelScreen, link: PageLink) {
  const { show, permanent } = screen.board.links;
  openPageLink(link, {
    showPhoto: screen.panels.showPhoto,
    openBoard: screen.openCorkelURL,
    showSlideshow: screen.props.onRequestShowSlideshowPanel,
    openInternalWebview(url) {
      if (![show, permanent, 'about:blank'].includes(url)) {
        void WebViewAndroid.showInternalWebView(url);
      }
    },
  });
}
