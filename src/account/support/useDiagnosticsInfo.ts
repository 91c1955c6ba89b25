import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { platformLabel } from '@/core/AppConstants';
import { AppVersion } from '@/core/AppVersion';
import { Settings } from '@/core/Settings';
import { selectTenantedHostName } from '@/core/store/selectors';
import { isTabletDevice } from '@/platform/device';
import { deviceFacts, getDeviceLanguage, getWebViewUserAgent } from '@/platform/deviceFacts';
import type { DiagnosticsInfo } from './diagnosticsInfo';

const unknown = 'unknown';

export function useDiagnosticsInfo(): DiagnosticsInfo {
  const { user } = useCurrentUser();
  const tenantedHostName = useSelector(selectTenantedHostName);
  const [userAgent, setUserAgent] = useState<string | null>(null);

  useEffect(() => {
    getWebViewUserAgent().then(setUserAgent, () => {}); // the message can be sent without it
  }, []);

  const language = getDeviceLanguage();
  const { maker, model, systemName, systemVersion } = deviceFacts;
  return {
    userEmail: user?.email ?? null,
    username: user?.username ?? null,
    userId: user?.id ?? null,
    userLanguage: user?.lang ?? null,
    deviceLocale: language?.languageTag ?? unknown,
    deviceCountry: language?.regionCode ?? unknown,
    appVersion: AppVersion.current.toString(),
    appHost: tenantedHostName ?? Settings.TENANTED_HOST_NAME,
    deviceModel: `${maker || 'Unknown Brand'} ${model ?? unknown}`,
    deviceSystem: `${platformLabel(systemName)} ${systemVersion}`,
    deviceIsTablet: isTabletDevice(),
    deviceUserAgent: userAgent ?? unknown,
  };
}
