import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { switchToMainSite } from '@/api/organisations/switchToMainSite';
import type { LoginMode } from '@/core/navigation/routes';

type MainSiteOptions = { loginMode?: LoginMode; saveTenantedHost?: boolean };

/**
 * Switches from the selected organisation to the main site when the screen gains focus, for example when the user
 * returns from the organisation's login screen.
 */
export function useMainSiteOnFocus({ loginMode = 'auth', saveTenantedHost }: MainSiteOptions = {}) {
  const shouldUseMainSite = loginMode === 'auth' && !saveTenantedHost;
  useFocusEffect(
    useCallback(() => {
      if (shouldUseMainSite) switchToMainSite();
    }, [shouldUseMainSite]),
  );
}
