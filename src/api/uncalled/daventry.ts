// The app doesn't use this file. README.md explains why it's here.

import type { BoardRecord } from '@/core/store/appSlice';
import type { Wall } from '@/records/Wall';
import { updateWall } from '../boards/wall';
import { deleteWallRequest } from '../boards/wallOperations';
import { apiFetch, jsonApiFetch, request } from '../serverClient';
import { bookmarkWall, unbookmarkWall } from './requestVariants';

// Requests from the older client. Screens use the requests in the other folders of `src/api/` instead.

export async function fetchWall(id: number): Promise<BoardRecord> {
  return (await jsonApiFetch<{ data: BoardRecord }>(`walls/${id}`)).data;
}

export const saveWall = (wall: Wall) => request(updateWall, { wallId: wall.id, wall });
export const deleteWall = (id: number) => request(deleteWallRequest, { wallId: id });

const withoutParsing = { processResponse: 'none' } as const;
// Liking a board means bookmarking it without a folder.
export const likeWall = (wallId: number) =>
  request({ ...bookmarkWall, ...withoutParsing }, { wallId });
export const unlikeWall = (wallId: number) =>
  request({ ...unbookmarkWall, ...withoutParsing }, { wallId });

type Page = { wallId: number; pageStart?: string };

const fetchPage =
  (path: string) =>
  ({ wallId, pageStart }: Page) =>
    jsonApiFetch(path, { query: { wall_id: wallId, page_start: pageStart || undefined } });

export const fetchComments = fetchPage('comments');
export const fetchReactions = fetchPage('reactions');
export const fetchWishes = fetchPage('wishes');
export const fetchAccumulatedReactions = ({ wallId }: Pick<Page, 'wallId'>) =>
  jsonApiFetch('accumulated_reactions', { query: { wall_id: wallId } });

type Background = { id: string; url: string; [key: string]: unknown };

const fetchGroup = (group: string) => async (): Promise<Background[]> => {
  const { data } = await jsonApiFetch<{ data: { attributes: Background }[] }>(
    `backgrounds/${group}`,
  );
  return data.map(({ attributes }) => attributes);
};

export const fetchColorBackgrounds = fetchGroup('solid_colors');
export const fetchPictureBackgrounds = fetchGroup('pictures');
export const fetchGradientBackgrounds = fetchGroup('gradients');
export const fetchPatternBackgrounds = fetchGroup('patterns');

export async function fetchBackgrounds(): Promise<Background[]> {
  const groups = await Promise.all([
    fetchColorBackgrounds(),
    fetchPictureBackgrounds(),
    fetchGradientBackgrounds(),
    fetchPatternBackgrounds(),
  ]);
  return groups.flat();
}

export const fetchLink = (url: string) => jsonApiFetch('links', { query: { url } });

export const fetchThemes = () => jsonApiFetch('themes');
export const fetchMapThemes = () => jsonApiFetch('themes/map');
export const fetchWallLayouts = () => apiFetch('wall_layouts');

export const fetchTenant = (id: number) => jsonApiFetch(`tenants/${id}`);
export const fetchTenantPermissions = (id: number) => jsonApiFetch(`tenants/${id}/permissions`);
export const fetchUser = (id: number) => jsonApiFetch(`users/${id}`);
export const fetchUserPermissions = (id: number) => jsonApiFetch(`users/${id}/permissions`);

// How a board's posts are grouped and sorted. The app uses `WallWishArrangement` in `src/records/` instead.

export const GroupByTypes = {
  None: 'none',
  Section: 'section',
  Author: 'author',
  Color: 'color',
} as const;
export type GroupByTypes = (typeof GroupByTypes)[keyof typeof GroupByTypes];

export const SortByTypes = {
  ManualNewPostsFirst: 'manual_new_posts_first',
  ManualNewPostsLast: 'manual_new_posts_last',
  ReactionsAsc: 'reactions_asc',
  ReactionsDesc: 'reactions_desc',
  DatePublishedSortAsc: 'date_published_asc',
  DatePublishedSortDesc: 'date_published_desc',
  PostSubjectAsc: 'post_subject_asc',
  PostSubjectDesc: 'post_subject_desc',
  Shuffle: 'shuffle',
} as const;
export type SortByTypes = (typeof SortByTypes)[keyof typeof SortByTypes];
