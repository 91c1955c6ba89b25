import { type Dispatch, type RefObject, useRef, useState } from 'react';
import type { Wall } from '@/records/Wall';
import { useContributorsModalPresenter } from '@/surface/contributors/useContributorsModalPresenter';
import type { CorkelAction } from '@/surface/corkel/corkelStore';
import type { WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { CorkelScreen } from './CorkelScreen';
import { useSearchPostsModalPresenter, useWallSettingsPanelPresenter } from './laterPanels';
import { useFolderListModalPresenter } from './useFolderListModalPresenter';
import { usePostOverlays } from './usePostOverlays';

/** Says something to the board's page. */
export type TellPage = (message_type: string, payload?: object) => void;

type BoardWindowsOptions = {
  screen: RefObject<CorkelScreen | null>;
  wallId: number;
  /** Absent until the board has come. */
  wall?: Wall;
  surfaceState: WebViewSurfaceState;
  dispatch: Dispatch<CorkelAction>;
};

/** What the windows over a board's page hold, and how they are opened. `BoardWindows` draws them. */
export function useBoardWindows({ screen, wallId, wall, ...page }: BoardWindowsOptions) {
  const tellPage: TellPage = (message_type, payload) =>
    screen.current?.bridge.sendMessage({ message_type, ...(payload && { payload }) });

  return {
    tellPage,
    posts: usePostOverlays({ screen, wall, tellPage, ...page }),
    folders: useFolderListModalPresenter({ wallId }),
    contributors: useContributorsModalPresenter({ wallId, builderId: wall?.builder.id }),
    settings: useWallSettingsPanelPresenter({
      wall,
      onUpdatePreviewWall: (board) => screen.current?.bridge.updateSettingsPreview(board),
      onCommitChanges: (board) => screen.current?.bridge.saveSettings(board),
      onBeginPreviewSettings: () => screen.current?.bridge.beginSettingsPreview(),
      onEndPreviewSettings: () => screen.current?.bridge.endSettingsPreview(),
    }),
    search: useSearchPostsModalPresenter({
      updateSearchTerm: (searchTerm) => tellPage('update_search_term', { searchTerm }),
    }),
    activity: useActivityPanel(tellPage),
  };
}

/** Shows the post of a chosen activity once the panel has gone: a window cannot open beneath a closing one. */
function useActivityPanel(tellPage: TellPage) {
  const [visible, setVisible] = useState(false);
  const chosenPost = useRef<number>(undefined);

  return {
    toggle: () => setVisible((isVisible) => !isVisible),
    panelProps: {
      visible,
      onRequestClose: () => setVisible(false),
      onPressActivity({ wishId }: { wishId: number }) {
        chosenPost.current = wishId;
        setVisible(false);
      },
      onDismiss() {
        if (chosenPost.current === undefined) return;
        tellPage('set_expanded_post_id', { post_id: chosenPost.current });
        chosenPost.current = undefined;
      },
    },
  };
}
