import { keyValueStore } from '@/platform/keyValueStore';
import { integer, oneOf, objectWith, text } from '@/records/parsers';

// The valid values for each type of folder. For `custom`, the value is the folder's ID. For the last two types, it's
// the ID of the user or library that shares the boards.
const folderValues = {
  default: oneOf(
    'all',
    'made',
    'favorites',
    'archived',
    'private_walls',
    'combined_shared',
    'gallery',
  ),
  custom: integer,
  global: oneOf('combined_recents'),
  gallery: oneOf('grid', 'stream', 'matrix', 'map', 'free', 'timeline_v2'),
  combinedSharedUser: integer,
  combinedSharedLibrary: integer,
};
type FolderValues = typeof folderValues;
export type DashboardFolderId = {
  [Type in keyof FolderValues]: {
    type: Type;
    value: NonNullable<ReturnType<FolderValues[Type]>>;
  };
}[keyof FolderValues];

function parseFolderId(value: unknown): DashboardFolderId | undefined {
  const id = objectWith<DashboardFolderId>({})(value);
  const isKnown =
    id?.type &&
    Object.hasOwn(folderValues, id.type) &&
    folderValues[id.type](id.value) !== undefined;
  return isKnown ? (id as DashboardFolderId) : undefined;
}

export type DashboardFolderRef = { name: string; id: DashboardFolderId };

function parseFolder(value: unknown): DashboardFolderRef | undefined {
  const { name, id } =
    objectWith<DashboardFolderRef>({ name: text, id: parseFolderId })(value) ?? {};
  return name !== undefined && id ? { name, id } : undefined;
}

const parseGlobalFolder = oneOf('combined_recents', 'bookmarks', 'combined_shared', 'gallery');
export type GlobalFolder = NonNullable<ReturnType<typeof parseGlobalFolder>>;

export type DashboardNavigationState = {
  /** The ID of the selected account. If a global folder such as Recents is open, this is the user's own account. */
  activeNamespace: string | null;
  activeGlobalFolder: GlobalFolder | null;
  activeFolder: DashboardFolderRef | null;
};

// Drops only invalid fields so that one bad value doesn't reset the others.
const parseNavigationState = objectWith<DashboardNavigationState>({
  activeNamespace: text,
  activeGlobalFolder: parseGlobalFolder,
  activeFolder: parseFolder,
});

export const emptyDashboardNavigationState: DashboardNavigationState = {
  activeNamespace: null,
  activeGlobalFolder: null,
  activeFolder: null,
};

export const STORAGE_KEY_DASHBOARD_NAVIGATION_STATE =
  '@corkel/main-app:dashboard:dashboard-navigation-state';

export async function readDashboardNavigationState(): Promise<DashboardNavigationState> {
  const stored = await keyValueStore.getItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE);
  try {
    return {
      ...emptyDashboardNavigationState,
      ...parseNavigationState(JSON.parse(stored ?? '{}')),
    };
  } catch {
    return emptyDashboardNavigationState; // the stored text is damaged, and the next change replaces it
  }
}

/** Pass a function if the changes depend on the stored state. */
export type DashboardNavigationChanges =
  | Partial<DashboardNavigationState>
  | ((state: DashboardNavigationState) => Partial<DashboardNavigationState>);

let lastChange: Promise<unknown> = Promise.resolve();

/**
 * Saves changes to the navigation state and returns the new state. Simultaneous calls run one after another so that
 * they don't overwrite each other's changes.
 */
export function changeDashboardNavigationState(
  changes: DashboardNavigationChanges,
): Promise<DashboardNavigationState> {
  const change = lastChange.then(async () => {
    const stored = await readDashboardNavigationState();
    const state = { ...stored, ...(typeof changes === 'function' ? changes(stored) : changes) };
    await keyValueStore.setItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE, JSON.stringify(state));
    return state;
  });
  lastChange = change.catch(() => {}); // the caller handles the failure
  return change;
}
