/*
 * Turns the folders into list rows and switches the dashboard when one is pressed. The open folder
 * comes from the dashboard navigation state, while local state covers only the dialogs: a flag for
 * naming a new folder, and the folder to rename. On big screens, custom folders also get a menu
 * whose actions open the rename dialog or the delete confirmation, and the bookmarks list ends
 * with a row for adding a folder. Small screens get a plain list with disclosure indicators, and
 * none of these dialogs are mounted by it.
 */
import { type ComponentProps, useRef, useState } from 'react';
import type { AccessibilityProps } from 'react-native';
import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { folderComparator } from '@/api/folders/folderComparator';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useFolders } from '@/api/folders/useFolders';
import { useTranslation } from '@/i18n/IntlProvider';
import { DisclosureIndicator } from '@/ui/lists/DisclosureIndicator';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { useScrollToNewRow } from '@/ui/lists/useScrollToNewRow';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { useIsBigScreen } from '../useIsBigScreen';
import { FolderMoreMenu } from './FolderMoreMenu';
import { NewFolderPrompt } from './NewFolderPrompt';
import { RenameFolderModal, type RenameFolderModalHandle } from './RenameFolderModal';
import { useDeleteFolderModal } from './useDeleteFolderModal';
import { useFolderRows } from './useFolderRows';

type ListProps = ComponentProps<typeof PressableHighlightList>;
type ListRow = ListProps['data'][number];

type FolderListProps = Pick<
  ListProps,
  'contentContainerStyle' | 'showsVerticalScrollIndicator' | 'onScroll' | 'style'
> & {
  /** Called after the dashboard has switched to the pressed folder. */
  onPressFolder?: () => void;
};

/**
 * Lists the folders of the open account or global folder. Big screens also highlight the open folder, because its
 * boards are visible beside the list.
 */
export function FolderList({ onPressFolder, ...listProps }: FolderListProps) {
  const { __ } = useTranslation();
  const selectedColorStyle = useSelectedTextColorStyle();
  const isBigScreen = useIsBigScreen();
  const { activeGlobalFolder, activeFolder, setDashboardNavigationState } =
    useDashboardNavigationState();
  const { defaultFolders, initialFolderId } = useDefaultFolders();
  const { folders, refetchFolders } = useFolders();
  // Custom folders belong to the bookmarks only, so elsewhere the list is empty. Spreading the
  // values makes a new array, which `sort` can reorder in place without touching the fetched data.
  const customFolders =
    activeGlobalFolder === 'bookmarks' ? [...folders.values()].sort(folderComparator) : [];
  const folderRows = useFolderRows(customFolders);
  const customFolderIds = customFolders.map(({ id }) => id);
  const scrolling = useScrollToNewRow<ListRow>(customFolderIds, defaultFolders.size);

  const [isNamingFolder, setIsNamingFolder] = useState(false);
  const [folderToRename, setFolderToRename] = useState<DashboardFolderRef>();
  const renamePrompt = useRef<RenameFolderModalHandle>(null);
  const askToDelete = useDeleteFolderModal();

  // Until a folder has been opened, the initial one counts as selected, so big screens always have
  // an id to compare the rows with.
  const selectedId = activeFolder?.id ?? initialFolderId;

  function trailingContent(folder: DashboardFolderRef) {
    if (!isBigScreen) return DisclosureIndicator;
    const { type, value } = folder.id;
    if (type !== 'custom') return undefined;
    return (
      <FolderMoreMenu
        onPressRename={() => {
          // React batches this state change with the one inside `show`, so the dialog appears with
          // the right folder. The handle works even before any folder was picked, because
          // `RenameFolderModal` registers it before it can return null.
          setFolderToRename(folder);
          renamePrompt.current?.show();
        }}
        onPressDelete={() => askToDelete({ folderId: value, toGoBack: false })}
      />
    );
  }

  const rows = folderRows.map((row): ListRow => {
    const { key, folder, accessibilityLabel } = row;
    const { type, value } = folder.id;
    // Both parts of the id have to match: with a custom folder 12 open, a folder of another type
    // whose value is also 12 isn't highlighted.
    const isOpen = isBigScreen && type === selectedId.type && value === selectedId.value;
    const accessibility: AccessibilityProps = {
      accessibilityLabel,
      accessibilityState: isBigScreen ? { selected: isOpen } : undefined,
    };
    // Must agree with `trailingContent`, which adds the menu under the same two conditions. If
    // they differed, a row with a menu would keep its label on the outer element, or a row without
    // one would lose its own.
    const hasMenu = isBigScreen && type === 'custom';
    return {
      id: key,
      ...(!hasMenu && accessibility),
      listItemProps: {
        // If the row also has a menu button, only the row's content gets the button role, because buttons can't be
        // nested.
        contentContainerAccessibility: hasMenu
          ? { ...accessibility, accessible: true, accessibilityRole: 'button' }
          : undefined,
        title: folder.name,
        titleProps: isOpen ? { variant: 'body-bold', style: selectedColorStyle } : undefined,
        // Only some rows have a `picture`. The others have two icons, and the active one is used
        // for the open folder alone; a mere press changes just the colour.
        LeadingContent: (pressed) =>
          'picture' in row ? (
            <ListItem.Image
              source={row.picture}
              className={['w-6', type === 'combinedSharedLibrary' && 'rounded-lg']}
            />
          ) : (
            <ListItem.Icon
              name={isOpen ? row.activeIcon : row.icon}
              style={(pressed || isOpen) && selectedColorStyle}
            />
          ),
        TrailingContent: trailingContent(folder),
      },
      onPress: () =>
        setDashboardNavigationState({ activeFolder: folder }, { onSuccess: onPressFolder }),
    };
  });
  const newFolderRow: ListRow = {
    id: 'new_folder',
    listItemProps: {
      title: __('New Folder'),
      titleProps: { className: pink },
      LeadingContent: <ListItem.Icon name="add-folder-outline" className={pink} />,
    },
    onPress: () => setIsNamingFolder(true),
  };
  // `NewFolderPrompt` is mounted only on big screens, so without that condition the extra row
  // would do nothing when pressed.
  const canAddFolder = isBigScreen && activeGlobalFolder === 'bookmarks';

  // The `key` makes React mount a new list when the global folder changes, so the scroll position
  // and other internal state of one list don't carry over to the next.
  return (
    <>
      <PressableHighlightList
        {...listProps}
        {...scrolling}
        key={activeGlobalFolder}
        data={canAddFolder ? [...rows, newFolderRow] : rows}
        onRefresh={refetchFolders}
      />
      {isBigScreen && (
        <>
          <NewFolderPrompt visible={isNamingFolder} onDismiss={() => setIsNamingFolder(false)} />
          <RenameFolderModal ref={renamePrompt} folder={folderToRename} />
        </>
      )}
    </>
  );
}

/**
 * Can stand below the component because it is read only during rendering, when the whole module
 * has been evaluated.
 */
const pink = 'text-corkel-pink dark:text-corkel-pink';
