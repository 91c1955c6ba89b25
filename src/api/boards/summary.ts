import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { rejectIfRefused } from '../replies/rejectIfRefused';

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
  processResponse: (response) => rejectIfRefused(response.json()),
});
