import { clearHostName, clearHttp, clearTenantedHostName } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { resetToNativeTenant } from './useMutableConnectionConfig';

/** Sends the next request, and all after it, to the main site again. */
export function leaveOrganisation() {
  const { dispatch } = getStore();
  dispatch(clearTenantedHostName());
  dispatch(clearHostName());
  dispatch(clearHttp());
  // The stored host name alone would take effect only once the app has been drawn again.
  resetToNativeTenant();
}
