import { clearHostName, clearHttp, clearTenantedHostName } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { resetToNativeTenant } from './useMutableConnectionConfig';

/** Clears the selected organisation so that all further requests go to the main site. */
export function switchToMainSite() {
  const { dispatch } = getStore();
  dispatch(clearTenantedHostName());
  dispatch(clearHostName());
  dispatch(clearHttp());
  // Clearing the stored host name has no effect until the next render, so also reset the tenant here.
  resetToNativeTenant();
}
