import { isTabletDevice } from '@/platform/device';
import { deviceFacts, getDeviceLanguage, getWebViewUserAgent } from '@/platform/deviceFacts';
import { AppVersion } from '../AppVersion';
import { host } from '../requests/hostAndHeaders';
import { selectCurrentUser } from '../store/selectors';
import { getStore } from '../store/store';

let userAgent: string | undefined;
// Read the user agent in advance, because a report can't wait for it.
getWebViewUserAgent().then(
  (value) => (userAgent = value ?? undefined),
  () => {}, // reports are still useful without the user agent
);

export function getDiagnostics() {
  const user = selectCurrentUser(getStore().getState());
  const language = getDeviceLanguage();
  return {
    corkel_user_email: user?.email,
    corkel_user_name: user?.username,
    corkel_user_id: user?.id,
    corkel_user_lang: user?.lang,
    corkel_version: AppVersion.current.toString(),
    corkel_host: host(),
    device_device_brand: deviceFacts.maker,
    device_device_model: deviceFacts.model,
    device_system_name: deviceFacts.systemName,
    device_system_version: deviceFacts.systemVersion,
    // Android and iOS no longer give apps the serial number.
    device_serial_number: 'unknown',
    device_country: language?.regionCode,
    device_locale: language?.languageTag ?? 'unknown',
    device_is_tablet: isTabletDevice(),
    device_user_agent: userAgent,
  };
}
