import { navigate } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ProviderAuthProps } from './ProviderAuthProps';

export function useSkoletubeAuth({ loginMode = 'auth' }: ProviderAuthProps) {
  const { __ } = useTranslation();
  return {
    authenticateWithSkoletube: () =>
      navigate('SkoletubeLoginScreen', {
        title: __('Log in with Skoletube'),
        loginMode,
      }),
  };
}
