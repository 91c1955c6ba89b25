/*
 * Builds the rows of the folder list for the view that is open. Default folders come first in
 * every view; after them come the collections shared with the user, the gallery's formats or the
 * user's own folders, depending on `activeGlobalFolder`. Each source has its own mapping to the
 * common row type, which pairs what the list shows with the reference that identifies the folder.
 */
import type { ImageSourcePropType } from 'react-native';
import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useSharedCollections } from '@/api/folders/useSharedCollections';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Folder } from '@/records/Folder';
import type { SharedCollection } from '@/records/SharedCollection';
import type { IconName } from '@/ui/icons/Icon';
import { avatarSource } from '@/ui/images/Avatar';
import { useGalleryFolders } from './useGalleryFolders';

type FolderRow = {
  /** Unique within the list, unlike the folder's ID: a user's folder and a library's folder can have the same one. */
  key: string;
  /**
   * The type inside `id` tells apart folders from different sources whose values are equal.
   */
  folder: DashboardFolderRef;
  accessibilityLabel: string;
} & (
  | {
      icon: IconName;
      /** Replaces `icon` while the folder is open. */
      activeIcon: IconName;
    }
  /** The picture of the user or library that shares the folder's boards. */
  | { picture: ImageSourcePropType }
);

export function useFolderRows(customFolders: readonly Folder[]): FolderRow[] {
  const { __ } = useTranslation();
  const { activeGlobalFolder } = useDashboardNavigationState();
  const { defaultFolders } = useDefaultFolders();
  const { galleryFolders } = useGalleryFolders();
  const { user } = useCurrentUser();
  // The user's ID is passed only while the combined shared view is open. In other views, and as
  // long as the user is unknown, it is undefined.
  const { sharedCollections } = useSharedCollections({
    userId: activeGlobalFolder === 'combined_shared' ? user?.id : undefined,
  });

  const folderLabel = (name: string) => __('Folder: %{folder_name}', { folder_name: name });

  // Default folders come with a single icon, so it serves for the open state too.
  const defaultRows = [...defaultFolders].map(([value, { title, icon }]): FolderRow => ({
    key: value,
    folder: { name: title, id: { type: 'default', value } },
    accessibilityLabel: folderLabel(title),
    icon,
    activeIcon: icon,
  }));
  const customRow = ({ id, name }: Folder): FolderRow => ({
    key: `${id}`,
    folder: { name, id: { type: 'custom', value: id } },
    accessibilityLabel: folderLabel(name),
    icon: 'folder-outline',
    activeIcon: 'folder-filled',
  });
  // The owner's type is part of the key, because owners of different types can have equal IDs:
  // user 7 gets `user:7`, which no owner of another type can get.
  const sharedRow = (owner: SharedCollection): FolderRow => ({
    key: `${owner.type}:${owner.id}`,
    folder: {
      name: owner.name,
      id: {
        type: owner.type === 'user' ? 'combinedSharedUser' : 'combinedSharedLibrary',
        value: owner.id,
      },
    },
    accessibilityLabel: __('Collection: %{collection_name}', { collection_name: owner.name }),
    picture: avatarSource(owner.avatar),
  });
  const galleryRows = [...galleryFolders].map(
    ([value, { title, icon, activeIcon }]): FolderRow => ({
      key: value,
      folder: { name: title, id: { type: 'gallery', value } },
      accessibilityLabel: __('Gallery: %{gallery_title}', { gallery_title: title }),
      icon,
      activeIcon,
    }),
  );

  // `customFolders` has an effect only in the default case, which also applies when no global
  // folder is active.
  switch (activeGlobalFolder) {
    case 'combined_shared':
      return [...defaultRows, ...sharedCollections.map(sharedRow)];
    case 'gallery':
      return [...defaultRows, ...galleryRows];
    default:
      return [...defaultRows, ...customFolders.map(customRow)];
  }
}
