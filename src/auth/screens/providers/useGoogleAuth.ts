import { useDispatch } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AppConstants } from '@/core/AppConstants';
import { Settings } from '@/core/Settings';
import { authenticateGoogle } from '@/core/store/appActions';
import { whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { prepareGoogleSignIn, signInWithGoogle } from '@/platform/googleSignIn';
import { showSystemAlert } from '@/platform/systemAlert';
import type { ProviderAuthProps } from './ProviderAuthProps';

export function useGoogleAuth({ loginMode = 'auth', tenantData }: ProviderAuthProps) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();

  async function authenticateWithGoogle() {
    const { serverAuthCode: code, error } = await whileSameScreen(signInWithGoogle());
    if (error === 'cancelled') return;
    if (error) {
      showSystemAlert(
        __('Google Log in Error'),
        error === 'unavailable'
          ? __('Sorry, it looks like this device does not support Google Play Services.')
          : __('Something went wrong. Please try again.'),
        [{ text: __('Okay') }],
        { cancelable: true },
      );
      return;
    }
    const tenantId = tenantData?.id ?? mainSiteId;
    dispatch(authenticateGoogle({ code, tenantId, loginMode }));
  }

  return { authenticateWithGoogle, initializeGoogleSDK };
}

function initializeGoogleSDK() {
  if (!Settings.isKindle()) void prepareGoogleSignIn(AppConstants.googleCloud);
}
