import { useDispatch } from 'react-redux';
import { clearCorkels, clearToken, clearUser, logout } from '@/core/store/appActions';
import { reset } from '@/core/store/screens';

/** Puts the app back to its start: the soft way keeps hosts and links, the hard one is a sign-out. */
export function useResetApplication() {
  const dispatch = useDispatch();

  async function clearWhatPagesAndSearchesLeft(done?: () => void) {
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
      return clearWhatPagesAndSearchesLeft(done);
    },
    hardResetApplication: (done?: () => void) => {
      dispatch(logout());
      return clearWhatPagesAndSearchesLeft(done);
    },
  };
}
