/*
 * Builds the address of Skoletube's login page once, when the module loads, and shows it in
 * `ProviderPage`, which handles the token.
 */
import type { ScreenProps } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import { configuration } from '@/platform/configuration';
import { useModalHeader } from '../useModalHeader';
import { ProviderPage } from './ProviderPage';

const host = `https://${configuration.skoletubeHost}`;
/**
 * The return address is encoded so that it remains a single value: its final `/?` becomes
 * `%2F%3F`, and `siteselect` stays a parameter of the login page.
 */
const loginPage = `${host}/login?returnurl=${encodeURIComponent(`${host}/app/corkel/?`)}&siteselect=true`;

/** The login page of Skoletube, a Danish service for schools. */
export function SkoletubeLoginScreen({ route }: ScreenProps<'SkoletubeLoginScreen'>) {
  const { __ } = useTranslation();
  const { loginMode = 'auth', title = __('Log in with Skoletube') } = route.params ?? {};
  useModalHeader(title);

  return <ProviderPage label="login.screen" url={loginPage} loginMode={loginMode} />;
}
