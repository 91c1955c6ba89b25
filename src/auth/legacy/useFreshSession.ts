import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { leaveOrganisation } from '@/api/organisations/leaveOrganisation';
import * as app from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';

type FreshSession = { isSigningIn: boolean; saveTenantedHost: boolean; page: unknown };

/**
 * Ends the previous session whenever the screen is entered or shows another page. A provider's page gives its
 * token and then closes: that brings the focus back too, and the new session must outlive it.
 */
export function useFreshSession({ isSigningIn, saveTenantedHost, page }: FreshSession) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isEntered = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const { token, logInProcess } = getState().app;
      const isUnderWay = isEntered.current && (token || logInProcess === 'ONGOING');
      isEntered.current = true;
      if (!isSigningIn || isUnderWay) return;
      dispatch(app.clearUser());
      dispatch(app.clearToken());
      dispatch(app.setLoginProcess({ logInProcess: 'NONE' }));
      if (!saveTenantedHost) leaveOrganisation();
      // eslint-disable-next-line react-hooks/exhaustive-deps -- another page is a new beginning
    }, [dispatch, getState, isSigningIn, saveTenantedHost, page]),
  );
}
