import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { leaveOrganisation } from '@/api/organisations/leaveOrganisation';
import type { LoginMode } from '@/core/navigation/routes';

type SignInStart = { loginMode?: LoginMode; saveTenantedHost?: boolean };

/** Leaves the organisation that was chosen before, also on the way back from its own sign-in page. */
export function useMainSiteOnFocus({ loginMode = 'auth', saveTenantedHost }: SignInStart = {}) {
  const isFresh = loginMode === 'auth' && !saveTenantedHost;
  useFocusEffect(
    useCallback(() => {
      if (isFresh) leaveOrganisation();
    }, [isFresh]),
  );
}
