import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { accepted } from '../replies/accepted';

/** Older versions of the service omit some of these fields. */
export type WallSummary = {
  peek_url?: string;
  title?: string;
  description?: string;
  builder?: { display_name?: string };
  created_at?: string;
  updated_at?: string;
  privacy?: string;
  wishes?: number;
  comments?: number;
  reactions?: number;
  contributors?: number;
  storage_used?: string;
};

export const fetchWallSummary = createRestRequestData<{ wallId: number }, WallSummary>({
  path: ({ wallId }) => `/walls/${wallId}/summary`,
  processResponse: (response) => accepted(response.json()),
});
