import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { DashboardSettings } from '@/records/DashboardSettings';
import { Library, type LibraryFilter } from '@/records/Library';
import { LibraryMembership } from '@/records/LibraryMembership';
import { zEntries } from '@/records/zEntries';
import { readListOf, readReplyOf } from '../replies/dashboardReplies';

export const fetchLibraries = createRestRequestData<{ filter: LibraryFilter }, Library[]>({
  path: '/api/1/dashboard/libraries',
  searchParams: ({ filter }) => ({ filter }),
  processResponse: readReplyOf(
    'libraries',
    z.object({ data: zEntries(Library) }).transform(({ data }) => data),
  ),
});

export const fetchLibraryMemberships = createRestRequestData<
  { userId: number },
  LibraryMembership[]
>({
  path: ({ userId }) => `/api/1/users/${userId}/libraries/memberships`,
  processResponse: readListOf(LibraryMembership),
});

export const fetchDashboardSettings = createRestRequestData<void, DashboardSettings>({
  path: '/api/1/dashboard_settings/user_library_settings',
  processResponse: readReplyOf(
    'dashboard settings',
    z
      .object({ data: z.object({ attributes: DashboardSettings }) })
      .transform(({ data }) => data.attributes),
  ),
});
