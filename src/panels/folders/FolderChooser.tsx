import { type ComponentProps, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { folderComparator } from '@/api/folders/folderComparator';
import { useBookmarks } from '@/api/folders/useBookmarks';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Folder } from '@/records/Folder';
import { IconButton } from '@/ui/buttons/IconButton';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { useScrollToNewRow } from '@/ui/lists/useScrollToNewRow';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type Row = ComponentProps<typeof PressableHighlightList>['data'][number];

type FolderChooserProps = {
  wallId: number;
  folders: readonly Folder[];
  onRefresh: () => void;
  onPressClose: () => void;
  onPressNewFolder: () => void;
  listStyle?: StyleProp<ViewStyle>;
};

/**
 * Lists the bookmark folders, with a check mark next to those that contain the board. Pressing a folder adds or removes
 * the board.
 */
export function FolderChooser({
  wallId,
  folders,
  onRefresh,
  onPressClose,
  onPressNewFolder,
  listStyle,
}: FolderChooserProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { bottom } = useSafeAreaInsets();
  const selectedColorStyle = useSelectedTextColorStyle();
  const { favoritesFolder } = useDefaultFolders();
  const { bookmarkedFolders, toggleBookmarkWall, unbookmarkWallFromAllFolders } = useBookmarks({
    wallId,
  });
  // Memoized by hand, because the compiler skips lists that are used both before and after a hook.
  const sortedFolders = useMemo(() => [...folders].sort(folderComparator), [folders]);
  const folderIds = useMemo(() => sortedFolders.map(({ id }) => id), [sortedFolders]);
  const scrolling = useScrollToNewRow<Row>(folderIds, 1);

  const folderRow = (id: string, folderId: number | null, title: string, icon: IconName): Row => {
    const containsBoard = bookmarkedFolders.includes(folderId);
    return {
      id,
      accessibilityLabel: __('Folder: %{folder_name}', { folder_name: title }),
      accessibilityState: { selected: containsBoard },
      listItemProps: {
        title,
        LeadingContent: (pressed) => (
          <ListItem.Icon name={icon} style={pressed && selectedColorStyle} />
        ),
        TrailingContent: containsBoard ? (
          <ListItem.Icon name="checkmark_thicker" size={16} style={selectedColorStyle} />
        ) : undefined,
      },
      onPress: () => toggleBookmarkWall(folderId),
    };
  };

  return (
    <>
      <BaseHeader
        style={tailwind('self-stretch m-4')}
        LeadingContent={
          <IconButton
            icon="close"
            iconSize={10}
            buttonStyle="highlight"
            accessibilityLabel={__('Close')}
            hitSlop={resolveHitSlop(24)}
            className="w-6 square"
            onPress={onPressClose}
          />
        }
        CenterContent={__('Choose a folder')}
        TrailingContent={
          <PressableOpacity
            accessibilityRole="button"
            accessibilityLabel={__('Unbookmark all')}
            hitSlop={resolveHitSlop(24)}
            onPress={() => unbookmarkWallFromAllFolders()}
          >
            <Icon name="star_outline_slash" size={24} className={pink} />
          </PressableOpacity>
        }
      />
      <PressableHighlightList
        {...scrolling}
        style={[tailwind('self-stretch'), listStyle]}
        contentContainerStyle={[tailwind('px-2'), { paddingBottom: bottom + 24 }]}
        initialNumToRender={20}
        onRefresh={onRefresh}
        data={[
          folderRow('favorites', null, favoritesFolder.title, favoritesFolder.icon),
          ...sortedFolders.map(({ id, name }) => folderRow(`${id}`, id, name, 'folder-outline')),
          {
            id: 'new_folder',
            accessibilityLabel: __('Create new folder'),
            listItemProps: {
              title: __('New Folder'),
              titleProps: { className: pink },
              LeadingContent: <ListItem.Icon name="add-folder-outline" className={pink} />,
            },
            onPress: onPressNewFolder,
          },
        ]}
      />
    </>
  );
}

const pink = 'text-corkel-pink dark:text-corkel-pink';
