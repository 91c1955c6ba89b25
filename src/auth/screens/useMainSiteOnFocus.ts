import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import type { LoginMode } from '@/core/navigation/routes';
import { clearHostName, clearHttp, clearTenantedHostName } from '@/core/store/appActions';

type SignInStart = { loginMode?: LoginMode; saveTenantedHost?: boolean };

/** Leaves the organisation that was chosen before, also on the way back from its own sign-in page. */
export function useMainSiteOnFocus({ loginMode = 'auth', saveTenantedHost = false }: SignInStart) {
  const dispatch = useDispatch();
  const isFresh = loginMode === 'auth' && !saveTenantedHost;
  useFocusEffect(
    useCallback(() => {
      if (!isFresh) return;
      dispatch(clearTenantedHostName());
      dispatch(clearHostName());
      dispatch(clearHttp());
    }, [dispatch, isFresh]),
  );
}
