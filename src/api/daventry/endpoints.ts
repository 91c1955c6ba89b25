import { apiFetch, jsonApiFetch } from './core';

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

export const fetchLink = (url: string) => jsonApiFetch('links', { query: { url } });

export const fetchThemes = () => jsonApiFetch('themes');
export const fetchMapThemes = () => jsonApiFetch('themes/map');
export const fetchWallLayouts = () => apiFetch('wall_layouts');

export const fetchTenant = (id: number) => jsonApiFetch(`tenants/${id}`);
export const fetchTenantPermissions = (id: number) => jsonApiFetch(`tenants/${id}/permissions`);
export const fetchUser = (id: number) => jsonApiFetch(`users/${id}`);
export const fetchUserPermissions = (id: number) => jsonApiFetch(`users/${id}/permissions`);
