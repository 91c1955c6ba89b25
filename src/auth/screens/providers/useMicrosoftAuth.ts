import { mainSiteId } from '@/core/connection/connectionConfig';
import { navigate } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ProviderAuthProps } from './ProviderAuthProps';

export function useMicrosoftAuth({ loginMode = 'auth', tenantData }: ProviderAuthProps) {
  const { __ } = useTranslation();
  return {
    authenticateWithMicrosoft: () =>
      navigate('MicrosoftLoginScreen', {
        tenantId: tenantData?.id ?? mainSiteId,
        title: __('Log in with Microsoft'),
        loginMode,
      }),
  };
}
