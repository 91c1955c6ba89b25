import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** The service's names for the board lists of a user or library. */
export type WallFilter =
  | 'all'
  | 'bookmarks'
  | 'combined_recents'
  | 'combined_shared'
  | 'favorites'
  | 'made'
  | 'liked'
  | 'recents'
  | 'shared'
  | 'gallery'
  | 'combined_shared_user'
  | 'combined_shared_library'
  | 'contributed'
  | 'network'
  | 'private_walls'
  | 'profile'
  | 'archived'
  | 'writable_shared'
  | 'writable_liked'
  | 'writable_network'
  | 'writable_recents'
  | 'portfolio'
  | 'notifiable';

/** Maps the app's sort orders to the values that the service expects. */
export const DashboardWallsSortingTypeEnum = {
  title: 'title',
  updatedAt: '-updated_at',
  createdAt: '-created_at',
  lastPresentAt: '-last_present_at',
} as const;
export type DashboardWallsSortingType = keyof typeof DashboardWallsSortingTypeEnum;

type SharedCollectionType = 'combinedSharedUser' | 'combinedSharedLibrary';

/**
 * `targetId` is the folder's ID for the type `folder`, and otherwise the ID of the user or library that shares the
 * boards.
 */
export type DashboardWallsParams = (
  | { type: 'user'; filter: WallFilter }
  | { type: 'library'; libraryId: number; filter: WallFilter }
  | { type: 'folder' | SharedCollectionType; targetId: number }
) & {
  pageSize?: number;
  sort?: (typeof DashboardWallsSortingTypeEnum)[DashboardWallsSortingType];
};

export const fetchDashboardWalls = createRestRequestData({
  path: '/api/7/walls',
  searchParams: (props: DashboardWallsParams & { pageNumber?: number }) => ({
    ...getListParams(props),
    'page[size]': props.pageSize ?? 20,
    'page[number]': props.pageNumber,
    sort: props.sort,
  }),
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readNumberedPage(response),
});

function getListParams(props: DashboardWallsParams) {
  switch (props.type) {
    case 'user':
      return { filter: props.filter };
    case 'library':
      return { libraryId: props.libraryId, filter: props.filter };
    case 'folder':
      return { folderId: props.targetId };
    case 'combinedSharedUser':
      return { targetUserId: props.targetId, filter: 'combined_shared_user' };
    case 'combinedSharedLibrary':
      return { targetLibraryId: props.targetId, filter: 'combined_shared_library' };
  }
}

export type WallsByFiltersProps = (
  | { type: 'user' | 'library'; id: number; filter: WallFilter }
  | { type: SharedCollectionType; userId: number; targetId: number }
  | { type: 'folder'; folderId: number }
) & { loadCount?: number; afterCursor?: number };

/** Fetches one page of boards. To fetch the next page, pass this page's end cursor as `afterCursor`. */
export const fetchWallsByFilters = createRestRequestData({
  path: '/api/6/walls',
  searchParams: (props: WallsByFiltersProps) => ({
    ...getFilterParams(props),
    'page[size]': props.loadCount,
    'page[after]': props.afterCursor,
  }),
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readPageWithCursor(response),
});

function getFilterParams(props: WallsByFiltersProps) {
  switch (props.type) {
    case 'user':
      return { userId: props.id, filter: props.filter };
    case 'library':
      return { libraryId: props.id, filter: props.filter };
    case 'combinedSharedUser':
      return {
        userId: props.userId,
        targetUserId: props.targetId,
        filter: 'combined_shared_user',
      };
    case 'combinedSharedLibrary':
      return {
        userId: props.userId,
        targetLibraryId: props.targetId,
        filter: 'combined_shared_library',
      };
    case 'folder':
      return { folderId: props.folderId };
  }
}
