import { useDispatch } from 'react-redux';
import { clearCorkels, clearToken, clearUser, logout } from '@/core/store/appActions';
import { reset } from '@/core/store/screensSlice';

/**
 * Returns two functions that clear the caches and sign the user out. The soft reset keeps the selected hosts and the
 * pending links. The hard reset clears them, too.
 */
export function useResetApplication() {
  const dispatch = useDispatch();

  async function clearCaches(done?: () => void) {
    const [{ WebViewAndroid }, { clearRecentQueries }] = await Promise.all([
      import('@/ui/webView/WebViewAndroid'),
      import('@/attachments/picker/searchHistory'),
    ]);
    await Promise.all([new Promise(WebViewAndroid.clearCache), clearRecentQueries()]);
    done?.();
  }

  return {
    softResetApplication: (done?: () => void) => {
      for (const action of [clearUser(), clearToken(), clearCorkels(), reset()]) dispatch(action);
      return clearCaches(done);
    },
    hardResetApplication: (done?: () => void) => {
      dispatch(logout());
      return clearCaches(done);
    },
  };
}
