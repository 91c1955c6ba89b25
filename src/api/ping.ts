import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** Whether the service is reachable: any status is an answer. */
export const ping = createRestRequestData<void, { statusCode: number }>({
  method: 'head',
  path: '/api/ping',
  processResponse: ({ status }) => ({ statusCode: status }),
});
