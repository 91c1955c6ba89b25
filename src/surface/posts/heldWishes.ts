import type { Wish } from '@/records/Wish';
import { PersistentMap } from './PersistentMap';

export type WishPages = readonly { wishes: Wish[] }[];

/** A board's posts, from its pages and from what was told of them since. */
type HeldWishes = {
  pages: WishPages;
  wishes: PersistentMap<Wish>;
  /** What the channel told wins over a page, unless that is newer. Null stands for a deleted post, which stays away. */
  told: PersistentMap<Wish | null>;
};

export const noWishes: HeldWishes = {
  pages: [],
  wishes: PersistentMap.empty(),
  told: PersistentMap.empty(),
};

export function withPages({ told }: HeldWishes, pages: WishPages): HeldWishes {
  const fetched = PersistentMap.empty<Wish>().with(
    pages.flatMap((page) => page.wishes).map((wish) => [wish.id, wish] as const),
  );
  const since = [...told]
    .filter(([id, wish]) => !wish || !isNewer(fetched.get(id), wish))
    .map(([id, wish]) => [id, wish ?? undefined] as const);
  return { pages, told, wishes: fetched.with(since) };
}

export function withWish(held: HeldWishes, wish: Wish): HeldWishes {
  if (held.told.get(wish.id) === null) return held;
  return {
    ...held,
    wishes: held.wishes.with([[wish.id, wish]]),
    told: held.told.with([[wish.id, wish]]),
  };
}

export const withoutWish = (held: HeldWishes, id: number): HeldWishes => ({
  ...held,
  wishes: held.wishes.with([[id, undefined]]),
  told: held.told.with([[id, null]]),
});

/** Of all posts, as a new channel lists them, those that were written after the pages had been fetched. */
export const missedWishes = ({ wishes }: HeldWishes, listed: Wish[]): Wish[] =>
  listed.filter((wish) => {
    const known = wishes.get(wish.id);
    return !known || isNewer(wish, known);
  });

const isNewer = (one: Wish | undefined, other: Wish) =>
  one !== undefined && Date.parse(one.updatedAt) > Date.parse(other.updatedAt);
