import { isTabletDevice } from '@/platform/device';
import { deviceFacts, getDeviceLanguage, getWebViewUserAgent } from '@/platform/deviceFacts';
import { AppVersion } from '../AppVersion';
import { host } from '../requests/identity';
import { selectCurrentUser } from '../store/selectors';
import { getStore } from '../store/store';

let userAgent: string | undefined;
// Asked once and ahead of time, since a report cannot wait for the answer.
getWebViewUserAgent().then(
  (answer) => (userAgent = answer ?? undefined),
  () => {}, // a report without it is still a report
);

/** Who uses which build against which host on what device, at this moment. */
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
    // The systems of today tell it to no app.
    device_serial_number: 'unknown',
    device_country: language?.regionCode,
    device_locale: language?.languageTag ?? 'unknown',
    device_is_tablet: isTabletDevice(),
    device_user_agent: userAgent,
  };
}
