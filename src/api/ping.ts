import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** Checks whether the service is reachable. A reply with any status counts. */
export const ping = createRestRequestData<void, { statusCode: number }>({
  method: 'head',
  path: '/api/ping',
  processResponse: ({ status }) => ({ statusCode: status }),
});
