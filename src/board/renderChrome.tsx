import type { ComponentProps } from 'react';
import { Corkel } from '@/api/boards/Corkel';
import { deleteCorkel } from '@/core/store/appActions';
import { whileSamePerson } from '@/core/whileHere';
import { DeleteWallModal } from '@/sheets/DeleteWallModal';
import { SurfaceHeaderBuilder } from '@/surface/chrome/SurfaceHeaderBuilder';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { getErrorAlertOptions } from '@/ui/dialogs/getErrorAlertOptions';
import { UIColor } from '@/ui/legacy/styles';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { SurfaceSideBar } from './bars/SurfaceSideBar';
import { SurfaceTabBar } from './bars/SurfaceTabBar';
import { boardActions, canBookmark } from './boardActions';
import { BoardHeader } from './BoardHeader';
import type { CorkelScreen } from './CorkelScreen';

/** The board as it is shown: while somebody tries out settings, with those. */
const shownBoard = ({ board, props }: CorkelScreen) => ({ ...board, ...props.nativePreviewAttr });

export function renderHeader(screen: CorkelScreen) {
  const { board, props, state } = screen;
  const { title, description, portrait, background } = shownBoard(screen);
  const isDark = background.luminance_name === 'dark';
  const isTransparent = background.is_full_page ?? board.is_title_bar_transparent;
  const { username, display_name: displayName } = board.builder;

  return (
    <TailwindContainer colorScheme={isDark ? 'dark' : 'light'}>
      <BoardHeader
        ref={screen.header}
        title={title}
        description={description}
        headerIconUrl={portrait}
        date={board.updated_at}
        Builders={
          <SurfaceHeaderBuilder
            username={username}
            displayName={displayName}
            contributorsCount={props.contributorsCount}
            onPressUsername={() => username && props.showUserProfile(username)}
            onPressContributors={props.showContributorsModal}
          />
        }
        iconColor={isDark ? UIColor.inverseMutedCaption : UIColor.caption}
        backgroundColor={isTransparent ? undefined : background.dominant_color_as_rgb}
        overlayColor={state.overlayColor}
        onPressBack={screen.wayOut.onHeaderBackPress}
        // The side bar has them, too.
        onPressSetting={
          state.isUserAdmin && !props.isLandscape ? props.onShowSettingsPanel : undefined
        }
      />
    </TailwindContainer>
  );
}

type BarProps = ComponentProps<typeof SurfaceTabBar> & ComponentProps<typeof SurfaceSideBar>;

/** The bar with what can be done: beside the page where the window is wide, else below it. */
export function renderBar(screen: CorkelScreen, place: 'below' | 'beside') {
  const { board, props, state } = screen;
  if (props.isLandscape !== (place === 'beside')) return null;
  if (place === 'below' && state.overlayColor) return null;

  const { background } = shownBoard(screen);
  const { primary_text_color: textColor } = background;
  const barIconColor = textColor === 'white' || textColor === 'black' ? textColor : undefined;
  const barProps: BarProps = {
    corkelId: board.id,
    canRemake: board.is_remakeable || state.isUserAdmin,
    canBookmark: canBookmark(board, props.store.app.user),
    isBookmarked: props.isCurrentWallBookmarked,
    searchPostsQuery: props.searchPostsQuery,
    searchPostsVisible: props.searchPostsVisible,
    isSearchActive: props.isSearchActive,
    actions: boardActions(screen),
    onPressCreatePost:
      props.canIWrite && board.viz !== 'shelf' ? screen.bridge.startNewPost : undefined,
    onPressSearch: props.onToggleSearchPosts,
    plusButtonColor: background.accent_color_as_rgb ?? undefined,
    plusIconColor: background.accent_text_color ?? undefined,
    barColor: background.primary_color_as_rgb ?? undefined,
    barIconColor,
    androidBarColor: state.panel
      ? UIColor.background.gray
      : (background.primary_color_as_rgb ?? undefined),
    overlayColor: state.overlayColor,
  };

  return (
    <TailwindContainer colorScheme={barIconColor === 'white' ? 'dark' : 'light'}>
      {place === 'beside' ? (
        <SurfaceSideBar
          {...barProps}
          onLayout={({ nativeEvent }) =>
            screen.setState({ sideBarWidth: nativeEvent.layout.width })
          }
        />
      ) : (
        <SurfaceTabBar
          {...barProps}
          onLayout={({ nativeEvent }) =>
            screen.setState({ tabBarHeight: nativeEvent.layout.height })
          }
        />
      )}
    </TailwindContainer>
  );
}

export function renderDeleteDialog(screen: CorkelScreen) {
  const { title, builder, background, created_at: date } = screen.board;
  return (
    <DeleteWallModal
      visible={screen.state.deleteWallModalVisible}
      wallInfo={{
        wallTitle: title,
        background,
        builderName: builder.display_name || 'Anonymous',
        date,
      }}
      onDismiss={() => screen.setState({ deleteWallModalVisible: false })}
      onConfirmDelete={() => {
        screen.props.dispatch(deleteCorkel({ id: screen.board.id }));
        screen.wayOut.close();
        whileSamePerson(Corkel.deleteCorkelAsync(screen.board)).then(
          () => console.log('[CorkelScreen] deleting corkel: done'),
          // The screen has gone, and the person takes the board for deleted.
          (failure) => AlertModule.showAlert(getErrorAlertOptions(failure)),
        );
      }}
    />
  );
}
