import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { WallLayoutSections } from '@/records/WallLayout';

export const fetchWallLayoutSections = createRestRequestData<void, WallLayoutSections>({
  path: '/api/7/wall_layouts',
  processResponse: async (response) => WallLayoutSections.parse(await response.json()),
});
