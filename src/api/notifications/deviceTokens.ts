import { createRestRequestData } from '@/core/rest/createRestRequestData';

export const registerNotificationToken = createRestRequestData<{ token: string }>({
  method: 'post',
  path: '/api/device_tokens',
  body: ({ token }) => ({ token, is_active: true }),
});

export const deregisterNotificationToken = createRestRequestData<{ token: string }>({
  method: 'put',
  path: '/api/device_tokens',
  body: ({ token }) => ({ token, is_active: false }),
});
