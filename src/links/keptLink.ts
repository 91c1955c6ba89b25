import { getApp } from '@/core/requests/identity';
import { requestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';

/**
 * For a guest who signs in to see something, or somebody who takes another account for it. It is forgotten once another
 * link is followed, a board opens, a link has led home or somebody signs out.
 */
export function keepForNextPerson(url: string, flow: 'login' | 'signup' = 'login') {
  const { requestAccess: kept } = getApp();
  getStore().dispatch(requestAccess(flow, url, kept.url === url ? kept.followedBy : undefined));
}
