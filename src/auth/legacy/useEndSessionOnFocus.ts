import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { switchToMainSite } from '@/api/organisations/switchToMainSite';
import * as app from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';

type EndSessionOptions = { isSigningIn: boolean; saveTenantedHost: boolean; page: unknown };

/**
 * Signs the previous user out when the login screen gains focus or shows another page. Keeps a session that has just
 * started, because the screen also regains focus when a provider's page closes.
 */
export function useEndSessionOnFocus({ isSigningIn, saveTenantedHost, page }: EndSessionOptions) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const hasHadFocus = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const { token, logInProcess } = getState().app;
      const hasNewSession = hasHadFocus.current && (token || logInProcess === 'ONGOING');
      hasHadFocus.current = true;
      if (!isSigningIn || hasNewSession) return;
      dispatch(app.clearUser());
      dispatch(app.clearToken());
      dispatch(app.setLoginProcess({ logInProcess: 'NONE' }));
      if (!saveTenantedHost) switchToMainSite();
      // eslint-disable-next-line react-hooks/exhaustive-deps -- must also run when `page` changes
    }, [dispatch, getState, isSigningIn, saveTenantedHost, page]),
  );
}
