import { z } from 'zod';
import { keyValueStore } from '@/platform/keyValueStore';

/** What a list of boards shows. A value that is a number is the id of the folder, the person or the library. */
const DashboardFolderId = z.discriminatedUnion('type', [
  z.object({
    type: z.literal('default'),
    value: z.enum([
      'all',
      'made',
      'favorites',
      'archived',
      'private_walls',
      'combined_shared',
      'gallery',
    ]),
  }),
  z.object({ type: z.literal('custom'), value: z.int() }),
  z.object({ type: z.literal('global'), value: z.literal('combined_recents') }),
  z.object({
    type: z.literal('gallery'),
    value: z.enum(['grid', 'stream', 'matrix', 'map', 'free', 'timeline_v2']),
  }),
  z.object({ type: z.literal('combinedSharedUser'), value: z.int() }),
  z.object({ type: z.literal('combinedSharedLibrary'), value: z.int() }),
]);
export type DashboardFolderId = z.infer<typeof DashboardFolderId>;

const DashboardFolderRef = z.object({ name: z.string(), id: DashboardFolderId });
/** A folder with its title as it was shown. */
export type DashboardFolderRef = z.infer<typeof DashboardFolderRef>;

const GlobalFolder = z.enum(['combined_recents', 'bookmarks', 'combined_shared', 'gallery']);
export type GlobalFolder = z.infer<typeof GlobalFolder>;

// What cannot be read any more costs that choice alone.
const DashboardNavigationState = z.object({
  activeNamespace: z.string().nullable().catch(null),
  activeGlobalFolder: GlobalFolder.nullable().catch(null),
  activeFolder: DashboardFolderRef.nullable().catch(null),
});
/** Where the dashboard was left: an account, a folder beside the accounts, and the folder that is open. */
export type DashboardNavigationState = z.infer<typeof DashboardNavigationState>;

export const nothingChosen: DashboardNavigationState = {
  activeNamespace: null,
  activeGlobalFolder: null,
  activeFolder: null,
};

export const STORAGE_KEY_DASHBOARD_NAVIGATION_STATE =
  '@corkel/main-app:dashboard:dashboard-navigation-state';

export async function readNavigationState(): Promise<DashboardNavigationState> {
  const text = await keyValueStore.getItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE);
  try {
    return DashboardNavigationState.parse(JSON.parse(text ?? '{}'));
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
