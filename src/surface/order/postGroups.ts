import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { PersistentMap } from '../posts/PersistentMap';

/** The posts of a board in their order, in one list for each section or in a single one. */
export type OrderedPosts = {
  wishes: PersistentMap<Wish>;
  isBySection: boolean;
  /** By section id as text. The posts without a section, or all posts, stand under another text. */
  lists: ReadonlyMap<string, readonly Wish[]>;
};

export const orderPosts = (wishes: PersistentMap<Wish>, isBySection: boolean): OrderedPosts =>
  reorderPosts({ wishes: PersistentMap.empty(), isBySection, lists: new Map() }, wishes);

/** Takes in what has changed. A list that nothing happened to stays the same one, and need not be drawn again. */
export function reorderPosts(ordered: OrderedPosts, wishes: PersistentMap<Wish>): OrderedPosts {
  const { isBySection } = ordered;
  const keyOf = (wish: Wish) => (isBySection ? String(wish.wallSectionId) : 'all');
  const gone = new Map<string, Set<Wish>>();
  const come = new Map<string, Wish[]>();
  for (const { before, after } of wishes.changesSince(ordered.wishes)) {
    if (before) entryOf(gone, keyOf(before), () => new Set<Wish>()).add(before);
    if (after) entryOf(come, keyOf(after), () => []).push(after);
  }

  const lists = new Map(ordered.lists);
  for (const key of new Set([...gone.keys(), ...come.keys()])) {
    const left = gone.get(key);
    const stayed = (lists.get(key) ?? []).filter((wish) => !left?.has(wish));
    const list = merge(stayed, (come.get(key) ?? []).sort(inOrder));
    if (list.length > 0) lists.set(key, list);
    else lists.delete(key);
  }
  return { wishes, isBySection, lists };
}

const inOrder = (one: Wish, other: Wish) => other.sortIndex - one.sortIndex || one.id - other.id;

function merge(posts: Wish[], added: Wish[]): Wish[] {
  if (posts.length === 0 || added.length === 0) return posts.concat(added);
  const merged: Wish[] = [];
  let next = 0;
  for (const post of posts) {
    while (next < added.length && inOrder(added[next]!, post) < 0) merged.push(added[next++]!);
    merged.push(post);
  }
  return merged.concat(added.slice(next));
}

function entryOf<Value>(map: Map<string, Value>, key: string, make: () => Value): Value {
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

/** The lists in the order of their sections. A section without a place of its own stands among the first. */
export function groupsOf({ lists }: OrderedPosts, sections: readonly WallSection[]): PostGroup[] {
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
  const placeOf = ({ section }: PostGroup) => section?.sortIndex ?? 0;
  const idOf = ({ sectionId }: PostGroup) => sectionId ?? Infinity;
  return groups.sort(
    (one, other) => placeOf(one) - placeOf(other) || (idOf(one) < idOf(other) ? -1 : 1),
  );
}
