/*
 * Builds the URL of the Apple login page on the service's host and leaves the rest to
 * `ProviderPage`, which waits for the token.
 */
import { mainSiteId } from '@/core/connection/connectionConfig';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { useTranslation } from '@/i18n/IntlProvider';
import { useModalHeader } from '../useModalHeader';
import { ProviderPage } from './ProviderPage';

/** Apple's login page, for devices without a built-in Apple sign-in. */
export function AppleLogin({ route }: ScreenProps<'AppleScreen'>) {
  const { __ } = useTranslation();
  const {
    tenantId = mainSiteId,
    loginMode = 'auth',
    title = __('Sign in with Apple'),
  } = route.params ?? {};
  useModalHeader(title);

  // The page learns the organisation from the query: an id of 5 ends the URL with `tenant_id=5`,
  // and without params the main site's id is used.
  const url = `${RequestClass.host()}/auth/apple?platform=android&tenant_id=${tenantId}`;
  return <ProviderPage label="apple.screen" url={url} loginMode={loginMode} />;
}
