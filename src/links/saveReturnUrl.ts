import { getAppSlice } from '@/core/requests/identity';
import { requestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';

/**
 * Saves a link to open after a guest has signed in, or a user has changed accounts. It is cleared when another link or
 * a board opens, when a link opens the dashboard, or when the user signs out.
 */
export function saveReturnUrl(url: string, flow: 'login' | 'signup' = 'login') {
  const { requestAccess: saved } = getAppSlice();
  getStore().dispatch(requestAccess(flow, url, saved.url === url ? saved.followedBy : undefined));
}
