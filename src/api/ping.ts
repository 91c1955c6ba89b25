import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** Checks whether the service is reachable. Any reply counts, whatever its status. */
export const ping = createRestRequestData<void, { statusCode: number }>({
  method: 'head',
  path: '/api/ping',
  processResponse: ({ status }) => ({ statusCode: status }),
});
