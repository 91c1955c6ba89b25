import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { ImmutableMap } from '../posts/ImmutableMap';

/** A board's sorted posts, either in one list per section or in a single list. */
export type OrderedPosts = {
  wishes: ImmutableMap<Wish>;
  isBySection: boolean;
  /** The keys are section IDs as text, "null" for posts without a section, or "all" for a single list. */
  lists: ReadonlyMap<string, readonly Wish[]>;
};

export const orderPosts = (wishes: ImmutableMap<Wish>, isBySection: boolean): OrderedPosts =>
  updateOrderedPosts({ wishes: ImmutableMap.empty(), isBySection, lists: new Map() }, wishes);

/**
 * Updates the lists after posts have changed. An unaffected list stays the same object so that it doesn't re-render.
 */
export function updateOrderedPosts(
  ordered: OrderedPosts,
  wishes: ImmutableMap<Wish>,
): OrderedPosts {
  const { isBySection } = ordered;
  const keyOf = (wish: Wish) => (isBySection ? String(wish.wallSectionId) : 'all');
  const removed = new Map<string, Set<Wish>>();
  const added = new Map<string, Wish[]>();
  for (const { before, after } of wishes.changesSince(ordered.wishes)) {
    if (before) getOrCreateEntry(removed, keyOf(before), () => new Set<Wish>()).add(before);
    if (after) getOrCreateEntry(added, keyOf(after), () => []).push(after);
  }

  const lists = new Map(ordered.lists);
  for (const key of new Set([...removed.keys(), ...added.keys()])) {
    const removedPosts = removed.get(key);
    const remaining = (lists.get(key) ?? []).filter((wish) => !removedPosts?.has(wish));
    const list = merge(remaining, (added.get(key) ?? []).sort(compareWishes));
    if (list.length > 0) lists.set(key, list);
    else lists.delete(key);
  }
  return { wishes, isBySection, lists };
}

const compareWishes = (one: Wish, other: Wish) =>
  other.sortIndex - one.sortIndex || one.id - other.id;

function merge(posts: Wish[], added: Wish[]): Wish[] {
  if (posts.length === 0 || added.length === 0) return posts.concat(added);
  const merged: Wish[] = [];
  let next = 0;
  for (const post of posts) {
    while (next < added.length && compareWishes(added[next]!, post) < 0)
      merged.push(added[next++]!);
    merged.push(post);
  }
  return merged.concat(added.slice(next));
}

function getOrCreateEntry<Value>(map: Map<string, Value>, key: string, make: () => Value): Value {
  const entry = map.get(key) ?? make();
  map.set(key, entry);
  return entry;
}

export type PostGroup = {
  key: string;
  sectionId: number | null;
  section?: WallSection;
  wishes: readonly Wish[];
};

/** Returns the lists of posts in the order of their sections. */
export function getPostGroups(
  { lists }: OrderedPosts,
  sections: readonly WallSection[],
): PostGroup[] {
  const sectionsById = new Map(sections.map((section) => [section.id, section]));
  const groups = [...lists].map(([key, wishes]): PostGroup => {
    const id = parseInt(key, 10);
    return {
      key,
      sectionId: Number.isNaN(id) ? null : id,
      section: sectionsById.get(id),
      wishes,
    };
  });
  const sortIndexOf = ({ section }: PostGroup) => section?.sortIndex ?? 0;
  const idOf = ({ sectionId }: PostGroup) => sectionId ?? Infinity;
  return groups.sort(
    (one, other) => sortIndexOf(one) - sortIndexOf(other) || (idOf(one) < idOf(other) ? -1 : 1),
  );
}
