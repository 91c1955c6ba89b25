import { pathSegment } from '@/core/rest/pathSegment';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { BoardRecord } from '@/core/store/appState';
import { jsonApiFetch, request } from './core';

type AddressName = { data: { attributes: { is_valid: boolean; is_available: boolean } } };

async function lookUpName(name: string) {
  const { data } = await jsonApiFetch<AddressName>(`wall_names/${pathSegment(name)}`);
  return data.attributes;
}

/** Whether no board has this name in its address yet. */
export const checkWallAvailability = async (name: string) => (await lookUpName(name)).is_available;

export const checkWallAddressValid = async (name: string) => (await lookUpName(name)).is_valid;

export async function fetchWall(id: number): Promise<BoardRecord> {
  return (await jsonApiFetch<{ data: BoardRecord }>(`walls/${id}`)).data;
}

export const saveWall = (wall: BoardRecord) =>
  request<BoardRecord>({ method: 'put', path: `/walls/${wall.id}`, body: wall });

export const deleteWall = (id: number) => request({ method: 'delete', path: `/walls/${id}` });

// A liked board is one that is bookmarked outside all folders.
const changeLike = (method: 'post' | 'delete') => (wallId: number) =>
  request({ method, path: versionedPath('bookmarks'), searchParams: { wallId } });

export const likeWall = changeLike('post');
export const unlikeWall = changeLike('delete');
