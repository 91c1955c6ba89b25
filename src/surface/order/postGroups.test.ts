import { aWish } from '@/records/records.testing';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { ImmutableMap } from '../posts/ImmutableMap';
import { getPostGroups, orderPosts, updateOrderedPosts, type OrderedPosts } from './postGroups';

const post = (id: number, sort_index: number, wall_section_id: number | null = null) =>
  [id, Wish.parse(aWish({ id, sort_index, wall_section_id }))] as const;

const section = (id: number, sort_index?: number) =>
  WallSection.parse({ id, title: '', sort_index, updated_at: 0, created_at: 0, color: null });

const ids = ({ lists }: OrderedPosts) =>
  Object.fromEntries([...lists].map(([key, wishes]) => [key, wishes.map(({ id }) => id)]));

const board = ImmutableMap.empty<Wish>().with([
  post(1, 10, 5),
  post(2, 30, 5),
  post(3, 10, 5),
  post(4, 20, 6),
  post(5, 20),
]);

it('sorts the posts of each section, and those with the same sort index by ID', () => {
  expect(ids(orderPosts(board, true))).toEqual({ 5: [2, 1, 3], 6: [4], null: [5] });
  expect(ids(orderPosts(board, false))).toEqual({ all: [2, 4, 5, 1, 3] });
});

it('replaces only the lists that a change affects', () => {
  const before = orderPosts(board, true);
  const changed = board.with([post(4, 25, 5), post(1, 40, 5), [3, undefined], post(7, 5, 5)]);
  const after = updateOrderedPosts(before, changed);

  expect(ids(after)).toEqual({ 5: [1, 2, 4, 7], null: [5] });
  expect(after.lists.get('null')).toBe(before.lists.get('null'));
  expect(ids(after)).toEqual(ids(orderPosts(changed, true)));
});

it('sorts the sections, and treats a missing sort index as 0', () => {
  const posts = [post(1, 1, 7), post(2, 1, 8), post(3, 1, 9), post(4, 1), post(5, 1, 4)];
  const wishes = ImmutableMap.empty<Wish>().with(posts);
  const groups = getPostGroups(orderPosts(wishes, true), [
    section(7, 2),
    section(8),
    section(9, 1),
  ]);
  expect(groups.map(({ sectionId }) => sectionId)).toEqual([4, 8, null, 9, 7]);
});
