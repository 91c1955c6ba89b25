import type { Wish } from '@/records/Wish';
import { PersistentMap } from './PersistentMap';

export type WishPages = readonly { wishes: Wish[] }[];

/** A board's posts, from its pages and from what was told of them since. */
type HeldWishes = {
  pages: WishPages;
  wishes: PersistentMap<Wish>;
  /** What the channel told wins over every page. Null stands for a deleted post, which stays away. */
  told: PersistentMap<Wish | null>;
};

export const noWishes: HeldWishes = {
  pages: [],
  wishes: PersistentMap.empty(),
  told: PersistentMap.empty(),
};

export function withPages({ told }: HeldWishes, pages: WishPages): HeldWishes {
  const fetched = pages.flatMap((page) => page.wishes).map((wish) => [wish.id, wish] as const);
  const since = [...told].map(([id, wish]) => [id, wish ?? undefined] as const);
  return { pages, told, wishes: PersistentMap.empty<Wish>().with(fetched).with(since) };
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
  listed.filter(({ id, updatedAt }) => {
    const known = wishes.get(id);
    return !known || Date.parse(known.updatedAt) < Date.parse(updatedAt);
  });
