import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { switchToMainSite } from '@/api/organisations/switchToMainSite';
import * as app from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';

type EndSessionOptions = { isSigningIn: boolean; saveTenantedHost: boolean; page: unknown };

/**
 * Ends the previous session when the screen gains focus or shows another page. The screen also regains focus when a
 * provider's page closes, so don't end a session that has just started.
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
