import { useEffect } from 'react';
import { Settings } from '@/core/Settings';
import { ScreenPanel } from '@/core/store/screens';
import type { CorkelScreen } from './CorkelScreen';
import { NativeBridgeMenu, type AlertSheetManifest } from './menu/NativeBridgeMenu';
import {
  CommentsPanel,
  CopyTransferPostPanel,
  FormatPanel,
  InfoPanel,
  MapLocationPickerPanel,
  MediaPlayer,
  RemakePanel,
  SharePanel,
} from './laterPanels';

/** The panel that is open over a board, with what it needs of the screen. */
export function renderPanel(screen: CorkelScreen) {
  const { bridge, panels, openCorkelURL, board: corkel, props, state } = screen;
  const close = panels.closePanel;
  const pushAnimation = Settings.isTablet();

  switch (state.panel) {
    case ScreenPanel.SHARING:
      return (
        <SharePanel
          libraryInfo={props.libraryInfo}
          showQR={() => panels.showPhoto({ url: corkel.links.qr_code })}
          openSlideshow={() => props.onRequestShowSlideshowPanel(`${corkel.links.show}/slideshow`)}
          close={close}
        />
      );
    case ScreenPanel.REMAKE: {
      const { isUserAdmin } = state;
      return <RemakePanel {...{ close, openCorkelURL, corkel, isUserAdmin, pushAnimation }} />;
    }
    case ScreenPanel.FORMAT:
      return (
        <FormatPanel
          close={close}
          corkel={corkel}
          update={screen.stored.updateCorkel}
          pushAnimation={pushAnimation}
          onRequestRefresh={screen.reloadPage}
        />
      );
    case ScreenPanel.INFO:
      return <InfoPanel corkel={corkel} close={close} />;
    case ScreenPanel.CELLMENU:
      return (
        Object.keys(state.manifestData).length > 0 && (
          <NativeBridgeMenu
            manifest={state.manifestData as AlertSheetManifest}
            showExpandedPost={bridge.sendMessage}
            edit={panels.setEditPost}
            execute={bridge.executeJavascript}
            close={close}
          />
        )
      );
    case ScreenPanel.EDIT:
      return state.launchManifest ? (
        <CopyTransferPostPanel
          post={state.launchManifest}
          corkels={props.store.app.corkels}
          openCorkelURL={openCorkelURL}
          refresh={() => bridge.sendMessage({ message_type: 'refresh_corkel' })}
          close={close}
        />
      ) : (
        <NothingToShow close={close} />
      );
    case ScreenPanel.MEDIA: {
      const { url } = state.mediaPlayerData as { url: string };
      return <MediaPlayer data={{ url }} close={close} />;
    }
    case ScreenPanel.COMMENTS: {
      const { user } = props.store.app;
      const { wish } = state;
      if (!user || !wish) return <NothingToShow close={close} />;
      const { action, navigation } = props;
      return <CommentsPanel {...{ close, user, corkel, wish, action, navigation }} />;
    }
    case ScreenPanel.MAP_LOCATION_PICKER: {
      const message_type = 'map_location_picked';
      return (
        <MapLocationPickerPanel
          attach={(location, name) => bridge.sendMessage({ message_type, location, name })}
          close={() => {
            close();
            bridge.sendMessage({ message_type });
          }}
        />
      );
    }
    default:
      return null;
  }
}

/** A panel that was open when the board was left, and lacks by now what it was about. */
function NothingToShow({ close }: { close: () => void }) {
  useEffect(() => {
    close();
  }, [close]);
  return null;
}
