import { getAppSlice } from '@/core/requests/hostAndHeaders';
import { requestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';

/**
 * Saves a link to open after the next sign-in. It is cleared when the user opens another link or board, opens the
 * dashboard from a link, or signs out.
 */
export function saveReturnUrl(url: string, flow: 'login' | 'signup' = 'login') {
  const { requestAccess: saved } = getAppSlice();
  getStore().dispatch(requestAccess(flow, url, saved.url === url ? saved.followedBy : undefined));
}
