/*
 * Chooses the title and subtitle for a list without boards. The folder's type decides first, and a
 * default folder is then looked up by its value. Texts that several cases share are built once at
 * the top, and all of them pass through `__`, so they follow the user's language.
 */
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useTranslation } from '@/i18n/IntlProvider';

type EmptyMessage = { title: string; subtitle: string };

/**
 * Returns the message for an empty folder. If `folderId` is undefined, returns the message for a search without
 * results.
 */
export function useEmptyMessage(folderId?: DashboardFolderId): EmptyMessage {
  const { __ } = useTranslation();
  const nothingFound = {
    title: __('No results found.'),
    subtitle: __('We hope you find what you are looking for.'),
  };
  const nothingShared = {
    title: __('No shared corkels yet.'),
    subtitle: __('Sharing is caring.'),
  };

  // Without a folder, the optional chaining yields undefined, which matches no case and ends at
  // `default`. Folders of type 'gallery' end there too.
  switch (folderId?.type) {
    case 'custom':
      return {
        title: __("You haven't added any corkels to this folder."),
        subtitle: __('Ready whenever you are.'),
      };
    case 'combinedSharedUser':
    case 'combinedSharedLibrary':
      return nothingShared;
    case 'global':
      return { title: __('No recent corkel activity.'), subtitle: __('This too shall pass.') };
    // The value is the key into this object: 'archived' gives the text about archiving, while
    // 'combined_shared' reuses the message of the shared folders. A new default folder needs an
    // entry here.
    case 'default':
      return {
        all: { title: __('No corkel activity.'), subtitle: __('This too shall pass.') },
        made: {
          title: __("You haven't made any corkels yet."),
          subtitle: __('Go create some magic.'),
        },
        favorites: {
          title: __("You haven't bookmarked any corkels yet."),
          subtitle: __('Go ahead, show your favorite corkels some love.'),
        },
        archived: {
          title: __("You haven't archived any corkels yet."),
          subtitle: __("There's no rush, but it's here when you need it."),
        },
        private_walls: {
          title: __("You haven't created any private corkels yet."),
          subtitle: __('Go ahead, create some magic.'),
        },
        combined_shared: nothingShared,
        gallery: nothingFound,
      }[folderId.value];
    default:
      return nothingFound;
  }
}
