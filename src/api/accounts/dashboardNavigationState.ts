import { keyValueStore } from '@/platform/keyValueStore';
import { integer, oneOf, record, text } from '@/records/readers';

// What a list of boards can show, by its kind. A number is the id of the folder, the person or the library.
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

function readFolderId(value: unknown): DashboardFolderId | undefined {
  const id = record<DashboardFolderId>({})(value);
  const isKnown =
    id?.type &&
    Object.hasOwn(folderValues, id.type) &&
    folderValues[id.type](id.value) !== undefined;
  return isKnown ? (id as DashboardFolderId) : undefined;
}

/** A folder with its title as it was shown. */
export type DashboardFolderRef = { name: string; id: DashboardFolderId };

function readFolder(value: unknown): DashboardFolderRef | undefined {
  const { name, id } = record<DashboardFolderRef>({ name: text, id: readFolderId })(value) ?? {};
  return name !== undefined && id ? { name, id } : undefined;
}

const globalFolder = oneOf('combined_recents', 'bookmarks', 'combined_shared', 'gallery');
export type GlobalFolder = NonNullable<ReturnType<typeof globalFolder>>;

/** Where the dashboard was left: an account, a folder beside the accounts, and the folder that is open. */
export type DashboardNavigationState = {
  activeNamespace: string | null;
  activeGlobalFolder: GlobalFolder | null;
  activeFolder: DashboardFolderRef | null;
};

// What cannot be read any more costs that choice alone.
const readState = record<DashboardNavigationState>({
  activeNamespace: text,
  activeGlobalFolder: globalFolder,
  activeFolder: readFolder,
});

export const nothingChosen: DashboardNavigationState = {
  activeNamespace: null,
  activeGlobalFolder: null,
  activeFolder: null,
};

export const STORAGE_KEY_DASHBOARD_NAVIGATION_STATE =
  '@corkel/main-app:dashboard:dashboard-navigation-state';

export async function readNavigationState(): Promise<DashboardNavigationState> {
  const stored = await keyValueStore.getItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE);
  try {
    return { ...nothingChosen, ...readState(JSON.parse(stored ?? '{}')) };
  } catch {
    return nothingChosen; // a damaged text, which the next change replaces
  }
}

/** Fields that are left out stay, and null clears one. A function answers to what is stored when its turn comes. */
export type NavigationChanges =
  | Partial<DashboardNavigationState>
  | ((state: DashboardNavigationState) => Partial<DashboardNavigationState>);

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes run one after another, so that none loses what another has just stored. */
export function changeNavigationState(
  changes: NavigationChanges,
): Promise<DashboardNavigationState> {
  const change = lastChange.then(async () => {
    const stored = await readNavigationState();
    const state = { ...stored, ...(typeof changes === 'function' ? changes(stored) : changes) };
    await keyValueStore.setItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE, JSON.stringify(state));
    return state;
  });
  lastChange = change.catch(() => {}); // told to whoever asked for it
  return change;
}
