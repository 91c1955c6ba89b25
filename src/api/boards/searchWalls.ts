import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { SearchWall } from '@/records/SearchWall';

export const searchWallsRequest = createRestRequestData<{ query: string }, { hits: SearchWall[] }>({
  path: '/api/1/search/corkels.json',
  searchParams: ({ query }) => ({ q: query }),
  processResponse: 'toCamelCaseKeys',
});
