import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { DashboardSettings } from '@/records/DashboardSettings';
import type { Library, LibraryFilter } from '@/records/Library';
import type { LibraryMembership } from '@/records/LibraryMembership';

export const fetchLibraries = createRestRequestData<{ filter: LibraryFilter }, Library[]>({
  path: '/api/1/dashboard/libraries',
  searchParams: ({ filter }) => ({ filter }),
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readLibraries(response),
});

export const fetchLibraryMemberships = createRestRequestData<
  { userId: number },
  LibraryMembership[]
>({
  path: ({ userId }) => `/api/1/users/${userId}/libraries/memberships`,
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readLibraryMemberships(response),
});

export const fetchDashboardSettings = createRestRequestData<void, DashboardSettings>({
  path: '/api/1/dashboard_settings/user_library_settings',
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readDashboardSettings(response),
});
