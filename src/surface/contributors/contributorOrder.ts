import type { SurfaceUser } from '@/api/boards/contributors';

const displayName = ({ name, username }: SurfaceUser) => name || username || '';

/** Sorts the contributors by name, with the board's creator first. */
export const sortContributors = (people: SurfaceUser[], builderId?: number): SurfaceUser[] =>
  [...people].sort((a, b) => {
    if (a.id === builderId || b.id === builderId) return a.id === builderId ? -1 : 1;
    return displayName(a) < displayName(b) ? -1 : 1;
  });
