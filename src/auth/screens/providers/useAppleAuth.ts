import { useDispatch, useSelector } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { navigate } from '@/core/navigation/service';
import { authenticateApple } from '@/core/store/appActions';
import { selectReferralCode } from '@/core/store/selectors';
import { whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { signInWithApple } from '@/platform/appleSignIn';
import { isIOS } from '@/platform/device';
import { showSystemAlert } from '@/platform/systemAlert';
import type { ProviderAuthProps } from './ProviderAuthProps';

type AppleAuthProps = ProviderAuthProps & { authType: 'login' | 'signup' };

export function useAppleAuth({ loginMode = 'auth', tenantData, authType }: AppleAuthProps) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const referralCode = useSelector(selectReferralCode);
  const tenantId = tenantData?.id ?? mainSiteId;

  async function signInOnDevice() {
    const account = await whileSameScreen(signInWithApple());
    if (account.error === 'cancelled') return;
    if (account.error) {
      const messages: Partial<Record<typeof account.error, string>> = {
        failed: __('Sign in with Apple failed, please try again.'),
        unavailable: __(
          'This service is not available, please upgrade to %{version} to use this feature.',
          { version: 'iOS 13+' },
        ),
      };
      showSystemAlert(
        __('Apple Log in Error'),
        messages[account.error] ?? __('Something went wrong. Please try again.'),
        [{ text: __('Okay') }],
        { cancelable: true },
      );
      return;
    }
    const data = {
      ...account,
      tenantId,
      // Apple returns the email address only for the first sign-in. If it is missing, the user already has an account,
      // so log in instead of signing up.
      authType: account.email ? authType : 'login',
      referralCode,
      loginMode,
    };
    dispatch(authenticateApple({ data, loginMode }));
  }

  const openApplePage = () =>
    navigate('AppleScreen', { tenantId, title: __('Sign in with Apple'), loginMode });

  return { authenticateWithApple: isIOS ? signInOnDevice : openApplePage };
}
