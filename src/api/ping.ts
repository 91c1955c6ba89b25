import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** Any reply means that the service is reachable, even one with an error status. */
export const ping = createRestRequestData<void, { statusCode: number }>({
  method: 'head',
  path: '/api/ping',
  processResponse: ({ status }) => ({ statusCode: status }),
});
