import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { SharedCollection } from '@/records/SharedCollection';

export const fetchSharedCollections = createRestRequestData<{ userId: number }, SharedCollection[]>(
  {
    path: '/api/1/libraries/combined_shared/collections',
    searchParams: ({ userId }) => ({ userId }),
    processResponse: async (response) =>
      (await import('../replies/checkedReplies')).readSharedCollections(response),
  },
);
