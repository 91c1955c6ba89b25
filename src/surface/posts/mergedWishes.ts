import type { Wish } from '@/records/Wish';
import { ImmutableMap } from './ImmutableMap';

export type WishPages = readonly { wishes: Wish[] }[];

/** A board's posts: the fetched pages, with all later changes from realtime messages. */
type MergedWishes = {
  pages: WishPages;
  wishes: ImmutableMap<Wish>;
  /**
   * The posts from realtime messages. They replace the fetched posts, unless a page contains a newer version. Null
   * marks a deleted post, which never reappears.
   */
  realtimeWishes: ImmutableMap<Wish | null>;
};

export const emptyWishes: MergedWishes = {
  pages: [],
  wishes: ImmutableMap.empty(),
  realtimeWishes: ImmutableMap.empty(),
};

export function withPages({ realtimeWishes }: MergedWishes, pages: WishPages): MergedWishes {
  const fetched = ImmutableMap.empty<Wish>().with(
    pages.flatMap((page) => page.wishes).map((wish) => [wish.id, wish] as const),
  );
  const changes = [...realtimeWishes]
    .filter(([id, wish]) => !wish || !isNewer(fetched.get(id), wish))
    .map(([id, wish]) => [id, wish ?? undefined] as const);
  return { pages, realtimeWishes, wishes: fetched.with(changes) };
}

export function withWish(merged: MergedWishes, wish: Wish): MergedWishes {
  if (merged.realtimeWishes.get(wish.id) === null) return merged;
  return {
    ...merged,
    wishes: merged.wishes.with([[wish.id, wish]]),
    realtimeWishes: merged.realtimeWishes.with([[wish.id, wish]]),
  };
}

export const withoutWish = (merged: MergedWishes, id: number): MergedWishes => ({
  ...merged,
  wishes: merged.wishes.with([[id, undefined]]),
  realtimeWishes: merged.realtimeWishes.with([[id, null]]),
});

/**
 * When the realtime channel opens, the service lists all posts. Returns those that the app doesn't have yet, or has
 * only in an older version.
 */
export const findNewerWishes = ({ wishes }: MergedWishes, listed: Wish[]): Wish[] =>
  listed.filter((wish) => {
    const current = wishes.get(wish.id);
    return !current || isNewer(wish, current);
  });

const isNewer = (one: Wish | undefined, other: Wish) =>
  one !== undefined && Date.parse(one.updatedAt) > Date.parse(other.updatedAt);
