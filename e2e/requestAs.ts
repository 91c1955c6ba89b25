import type { Page } from '@playwright/test';
import { appIds, appSecret } from '../service/configuration';
import { seedPassword } from '../service/data/users';

/** Sends a request to the service as the given user, as if from another device. */
export async function requestAs(
  page: Page,
  username: string,
  method: string,
  path: string,
  data?: object,
) {
  const at = (path: string) => `/_/corkel.test${path}`;
  const login = await page.request.post(at('/api/auth/app_login'), {
    data: {
      client_id: appIds[0],
      client_secret: appSecret,
      email: username,
      password: seedPassword,
      tenant_id: 1,
      expiry: Date.now() + 60_000,
    },
  });
  const { access_token: token } = await login.json();
  const headers = { Authorization: `Bearer ${token}` };
  return (await page.request.fetch(at(path), { method, headers, data })).json();
}
