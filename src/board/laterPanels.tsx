import { useState } from 'react';
import type { PostDraftsSheet } from '@/composer/shells/PostModalPanels';
import type { BoardLists, BoardRecord, StoredUser } from '@/core/store/appState';
import { useTranslation } from '@/i18n/IntlProvider';
import type { LibraryInfo } from '@/records/LibraryInfo';
import type { Wall } from '@/records/Wall';
import { TextButton } from '@/ui/buttons/TextButton';
import { AlertDialog } from '@/ui/dialogs/AlertDialog';
import { lazyView } from '@/ui/lazyView';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

// Loaded when they are first needed

export const MediaPlayer = lazyView(() => import('@/post/media/MediaPlayer'), 'MediaPlayer');
export const PostModal = lazyView(() => import('@/composer/PostModal'), 'PostModal');
export const ReportPanel = lazyView(() => import('@/post/report/ReportPanel'), 'ReportPanel');
export const SlideshowPanel = lazyView(
  () => import('@/post/slideshow/SlideshowPanel'),
  'SlideshowPanel',
);
export const WishMenuModal = lazyView(() => import('@/post/menu/WishMenuModal'), 'WishMenuModal');

// Each of these stands for a part of the app that is still to come, under its name and with what the board hands it.

const notHereYet = 'This part of the app is not here yet.';

type Closable = { close: () => void };

function LaterPanel({ title, close }: Closable & { title: string }) {
  const { __ } = useTranslation();
  return (
    <View className="absolute inset-0 items-center justify-center p-6 bg-light-modal dark:bg-dark-modal">
      <View className="w-full max-w-[360px] p-6 gap-4 rounded-3xl bg-popover-light dark:bg-popover-dark">
        <AppText accessibilityRole="header" variant="heading-3">
          {title}
        </AppText>
        <AppText variant="body-copy">{notHereYet}</AppText>
        <TextButton title={__('Close')} onPress={close} />
      </View>
    </View>
  );
}

const later = <Props extends Closable>(title: string) =>
  function Later({ close }: Props) {
    return <LaterPanel title={title} close={close} />;
  };

type OpenBoard = { openCorkelURL: (url: string) => void };

export const SharePanel = later<
  Closable & { libraryInfo: LibraryInfo | null; showQR: () => void; openSlideshow: () => void }
>('Share');
export const RemakePanel = later<
  Closable & OpenBoard & { corkel: BoardRecord; isUserAdmin: boolean; pushAnimation: boolean }
>('Remake');
export const FormatPanel = later<
  Closable & {
    corkel: BoardRecord;
    update: (refreshPage?: boolean, delay?: number, before?: () => void) => void;
    pushAnimation: boolean;
    onRequestRefresh: () => void;
  }
>('Format');
export const InfoPanel = later<Closable & { corkel: BoardRecord }>('Details');
export const CopyTransferPostPanel = later<
  Closable & OpenBoard & { post: Record<string, unknown>; corkels: BoardLists; refresh: () => void }
>('Copy or transfer');
export const CommentsPanel = later<
  Closable & { user: StoredUser; corkel: BoardRecord; wish: { id: number } }
>('Comments');
export const MapLocationPickerPanel = later<
  Closable & { attach: (location: { lat: number; lng: number }, name: string) => void }
>('Location');

// What the board's container lays over the page

type WindowProps = { visible: boolean; title: string; onRequestClose: () => void };

const LaterWindow = ({ title, onRequestClose, ...props }: WindowProps) => (
  <AlertDialog
    {...props}
    title={title}
    message={notHereYet}
    buttons={[{ title: 'Close', onPress: onRequestClose }]}
    onRequestClose={onRequestClose}
  />
);

export function useWallSettingsPanelPresenter({
  wall,
}: {
  wall?: Wall;
  onUpdatePreviewWall: (wall: Wall) => void;
  onCommitChanges: (wall: Wall) => void;
  onBeginPreviewSettings: () => void;
  onEndPreviewSettings: () => void;
}) {
  const [visible, setVisible] = useState(false);
  return {
    visible,
    onRequestClose: () => setVisible(false),
    showSettingsPanel: () => setVisible(true),
    previewWall: wall,
  };
}
export const WallSettingsPanel = (props: {
  visible: boolean;
  onRequestClose: () => void;
  wall: Wall;
  previewWall: Wall;
}) => <LaterWindow {...props} title="Settings" />;

export const ActivityPanelContainer = (props: {
  visible: boolean;
  onRequestClose: () => void;
  onPressActivity: (activity: { wishId: number }) => void;
  onDismiss: () => void;
}) => <LaterWindow {...props} title="Activity" />;

export function useSearchPostsModalPresenter(_page: {
  updateSearchTerm: (searchTerm: string) => void;
}) {
  const [visible, setVisible] = useState(false);
  return {
    query: '',
    isFiltersActive: false,
    isSearchActive: false,
    visible,
    handlePostCountChange: (_count: number) => {},
    handlePostFilterChange: (_filters: unknown[]) => {},
    showSearchPostsModal: () => setVisible(true),
    onRequestClose: () => setVisible(false),
  };
}
export const SurfaceSearchPostsContainer = (props: {
  query: string;
  visible: boolean;
  isFiltersActive: boolean;
  isSearchActive: boolean;
  luminanceName: 'light' | 'dark';
  onRequestClose: () => void;
  onPressFilter: () => void;
  onPressFilterOption: (option: Record<string, unknown>) => void;
  onResetFilter: (group: string) => void;
}) => <LaterWindow {...props} title="Search posts" />;

export const WishDraftContainer = (props: PostDraftsSheet) => (
  <LaterWindow {...props} title="Drafts" />
);
