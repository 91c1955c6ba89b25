import { createContext, useContext } from 'react';
import { configuration } from '@/platform/configuration';
import type { UserProfile } from '@/records/UserProfile';
import type { Wish } from '@/records/Wish';
import type { SurfaceState } from './SurfaceState';

export type SurfaceContextValue = {
  /** Any field may be absent until the board's starting state has arrived. */
  state: Partial<SurfaceState>;
  /** The authors of the posts, by user ID. Don't show their names if the board's `show_author` is off. */
  userProfiles: ReadonlyMap<number, UserProfile>;
  wishes: ReadonlyMap<number, Wish>;
  /** Whether all posts have been fetched since the board was opened. */
  areWishesCurrent: boolean;
  /** Fetches the missing posts. Only defined if some posts failed to load. */
  fetchMissingWishes?: () => void;
  /** Why the service refuses to return the board. Also set if the user loses access while the board is open. */
  refusal?: string;
  /** Whether the user can ask the owner of a refused board for access. */
  canRequestAccess?: boolean;
  /** Whether a refused board is being fetched again. */
  isRefetching?: boolean;
  refetch: () => void;
  /**
   * Call this after the user has changed or followed the board, or changed its posts. Fetches the new version, unless
   * the realtime channel is connected and reports the change anyway. Resolves when the request has ended.
   */
  refetchAfterChange: (changed: 'board' | 'posts') => void | Promise<void>;
};

export const SurfaceContext = createContext<SurfaceContextValue>({
  state: {},
  userProfiles: new Map(),
  wishes: new Map(),
  areWishesCurrent: false,
  refetch() {},
  refetchAfterChange() {},
});

/** Returns the open board. Outside a board's screen, all fields are empty. */
export const useSurfaceContext = () => useContext(SurfaceContext);

type SurfaceConnection = { host: string; token: string | null };

export const SurfaceConnectionContext = createContext<SurfaceConnection>({
  host: configuration.apiHost,
  token: null,
});

export function useNativeSurfaceConnectionContext() {
  const { host, token } = useContext(SurfaceConnectionContext);
  return { host, token, authToken: token };
}
