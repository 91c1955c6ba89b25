/*
 * Defines the gallery's folders with their translated titles and icons, and finds the title of the
 * one that is open. The map is built again on every render, so the titles follow the current
 * language, but its identity is not stable enough for a dependency list.
 */
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useTranslation } from '@/i18n/IntlProvider';
import type { IconName } from '@/ui/icons/Icon';

/**
 * Taken from the navigation state's own type, so a key that the state can't hold is a type error
 * here.
 */
type GalleryFolderKey = Extract<DashboardFolderId, { type: 'gallery' }>['value'];
type GalleryFolder = { title: string; icon: IconName; activeIcon: IconName };

/**
 * Returns the gallery's folders, one for each board format. The app calls the service's "grid" format "Wall", and its
 * "matrix" format "Grid".
 */
export function useGalleryFolders() {
  const { __ } = useTranslation();
  const { activeFolder } = useDashboardNavigationState();

  // The keys are the values stored in the navigation state. A map keeps the order of insertion, so
  // the order here is also the order of the rows in `useFolderRows`.
  const galleryFolders = new Map<GalleryFolderKey, GalleryFolder>([
    ['grid', { title: __('Wall'), icon: 'wall-outline', activeIcon: 'wall-filled' }],
    ['stream', { title: __('Stream'), icon: 'stream-outline', activeIcon: 'stream-filled' }],
    ['matrix', { title: __('Grid'), icon: 'grid-outline', activeIcon: 'grid-filled' }],
    ['map', { title: __('Map'), icon: 'map-outline', activeIcon: 'map_filled' }],
    ['free', { title: __('Canvas'), icon: 'canvas-outline', activeIcon: 'canvas-filled' }],
    [
      'timeline_v2',
      { title: __('Timeline'), icon: 'timeline-outline', activeIcon: 'timeline-filled' },
    ],
  ]);
  // Undefined if nothing is selected or if the selected folder is of another type; the name
  // returned below is then an empty string.
  const activeGalleryFolder =
    activeFolder?.id.type === 'gallery' ? galleryFolders.get(activeFolder.id.value) : undefined;

  return { galleryFolders, activeGalleryFolderName: activeGalleryFolder?.title ?? '' };
}
