import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { SharedCollection } from '@/records/SharedCollection';
import { readListOf } from '../replies/dashboardReplies';

export const fetchSharedCollections = createRestRequestData<{ userId: number }, SharedCollection[]>(
  {
    path: '/api/1/libraries/combined_shared/collections',
    searchParams: ({ userId }) => ({ userId }),
    processResponse: readListOf(SharedCollection),
  },
);
