import { Corkel } from '@/api/boards/Corkel';
import { isForeignBoard } from '@/api/boards/rights';
import { RequestClass } from '@/core/requests/RequestClass';
import { archiveCorkel } from '@/core/store/appActions';
import type { StoredUser } from '@/core/store/appState';
import { ScreenPanel } from '@/core/store/screens';
import { __ } from '@/i18n/runtime';
import { openUrl } from '@/links/openUrl';
import { configuration } from '@/platform/configuration';
import type { Wall } from '@/records/Wall';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { showNotification } from '@/ui/notifications/NotificationContainer';
import type { CorkelScreen } from './CorkelScreen';
import type { BoardMenuActions } from './moreMenu/SurfaceMoreMenuList';

/** Only members of the organisation that a board belongs to can keep it or make their own of it. */
export const canBookmark = (board: Wall, user: StoredUser | null): boolean =>
  Boolean(board.tenant_id) && board.tenant_id === user?.tenant_id && !isForeignBoard(board);

/** What can be done to the board of a screen, by whoever looks at it. */
export function boardActions(screen: CorkelScreen): BoardMenuActions {
  const { board, props, state } = screen;
  const { navigation } = props;
  const isMember = canBookmark(board, props.store.app.user);
  const forAdministrators = (action: () => void) => (state.isUserAdmin ? action : undefined);

  return {
    onPressSignUp: () => navigation.navigate('SignupEmailScreen', {}),
    onPressLogIn: () => navigation.navigate('LoginEmailScreen', { loginMode: 'auth' }),

    onPressDetails: () => screen.panels.toggle(ScreenPanel.INFO),
    onPressBookmark: () => (isMember ? bookmark(screen) : askToLogIn(screen, 'bookmark')),
    onPressShare: () => screen.panels.toggle(ScreenPanel.SHARING),
    onPressRemake: () =>
      isMember ? screen.panels.toggle(ScreenPanel.REMAKE) : askToLogIn(screen, 'remake'),
    onPressActivity() {
      screen.panels.closePanel();
      props.onToggleActivityPanel();
    },
    onPressSlideshow: () => props.onRequestShowSlideshowPanel(`${board.links.show}/slideshow`),

    onPressSettings: forAdministrators(props.onShowSettingsPanel),
    onPressFormat: forAdministrators(() => screen.panels.toggle(ScreenPanel.FORMAT)),
    onPressClearPosts: forAdministrators(() => clearAllPosts(screen)),
    onPressArchive: forAdministrators(() => {
      props.dispatch(archiveCorkel({ id: board.id }));
      screen.panels.closePanel();
      screen.wayOut.close();
    }),
    onPressReportCorkel: () => props.onShowReportPanel(board.public_key),
    onPressDelete: forAdministrators(() => screen.setState({ deleteWallModalVisible: true })),

    onPressRefresh() {
      screen.panels.closePanel();
      void screen.stored.updateCorkel();
    },
    onPressHelp: () => void openUrl(configuration.helpUrl),
  };
}

function bookmark({ props }: CorkelScreen) {
  if (props.isCurrentWallBookmarked) return props.showFolderListModal();
  props.addWallToFavorite(() =>
    showNotification({
      text: __('Bookmark added'),
      button: { title: __('Edit'), onPress: props.showFolderListModal },
    }),
  );
}

function askToLogIn({ props }: CorkelScreen, purpose: 'bookmark' | 'remake') {
  AlertModule.showAlert({
    title:
      purpose === 'remake'
        ? __('You must be logged in to remake this corkel')
        : __('You must be logged in to bookmark this corkel'),
    message: __('Please log in to your corkel account or sign up for one.'),
    buttons: [
      { title: __('Nevermind') },
      {
        title: __('Log in'),
        style: 'primary',
        onPress: () => props.navigation.replace('WelcomeScreen', {}),
      },
    ],
  });
}

function clearAllPosts(screen: CorkelScreen) {
  screen.panels.closePanel();
  screen.stored.set({ isLoading: true });
  screen.page.current?.scrollToTop();
  Corkel.clearAllPosts(screen.board, ({ error }) => {
    screen.stored.set({ isLoading: false });
    if (error) console.warn('[CorkelScreen] clearing posts:', error);
    if (screen.isUnmounted) return;
    if (error) void RequestClass.alert(error);
    void screen.stored.updateCorkel();
  });
}
