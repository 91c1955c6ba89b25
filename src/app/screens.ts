import type { RouteName } from '@/core/navigation/routes';
import { PlaceholderScreen } from './PlaceholderScreen';
import { screen, type ScreenComponent } from './screen';

type ScreenRow = { name: RouteName; component: ScreenComponent; hasHeader: boolean };

const row = (
  name: RouteName,
  component: ScreenComponent = PlaceholderScreen,
  { hasHeader = false } = {},
): ScreenRow => ({ name, component, hasHeader });

const withHeader = { hasHeader: true };

export const signedInScreens = [
  row('DashboardContainer'),
  row('SettingsScreen', undefined, withHeader),
  row('SettingsOptionsScreen', undefined, withHeader),
  row('DiagnosticScreen', undefined, withHeader),
  row('WhatsNewScreen', undefined, withHeader),
  row('DeleteAccountScreen', undefined, withHeader),
  row('DeleteAccountSettings'),
  row('ProfileScreen'),
];

export const signedOutScreens = [
  row(
    'WelcomeScreen',
    screen(() => import('@/auth/welcome/WelcomeScreen'), 'WelcomeScreen'),
  ),
  row(
    'LoginEmailScreen',
    screen(() => import('@/auth/screens/login/LoginEmailScreen'), 'LoginEmailScreen'),
  ),
  row(
    'LoginPasswordScreen',
    screen(() => import('@/auth/screens/login/LoginPasswordScreen'), 'LoginPasswordScreen'),
  ),
  row(
    'SignupEmailScreen',
    screen(() => import('@/auth/screens/signup/SignupEmailScreen'), 'SignupEmailScreen'),
  ),
  row(
    'SignupPasswordScreen',
    screen(() => import('@/auth/screens/signup/SignupPasswordScreen'), 'SignupPasswordScreen'),
  ),
  row(
    'SatchelonDomainScreen',
    screen(
      () => import('@/auth/screens/organisation/SatchelonDomainScreen'),
      'SatchelonDomainScreen',
    ),
  ),
  row(
    'SatchelonLoginScreen',
    screen(
      () => import('@/auth/screens/organisation/SatchelonLoginScreen'),
      'SatchelonLoginScreen',
    ),
  ),
  row(
    'LegacyLoginScreen',
    screen(() => import('@/auth/legacy/LoginScreen'), 'LoginScreen'),
  ),
];

export const sharedScreens = [
  row(
    'OutdatedScreen',
    screen(() => import('@/account/status/OutdatedScreen'), 'OutdatedScreen'),
  ),
  row('ContactSupportScreen'),
  row('CorkelScreen'),
  row('SurfaceScreen'),
  row('ScanScreen'),
  row('BlankScreen', undefined, withHeader),
];

export const modalScreens = [
  row(
    'AppleScreen',
    screen(() => import('@/auth/screens/providers/AppleLogin'), 'AppleLogin'),
    withHeader,
  ),
  row(
    'SkoletubeLoginScreen',
    screen(() => import('@/auth/screens/providers/SkoletubeLoginScreen'), 'SkoletubeLoginScreen'),
    withHeader,
  ),
  row(
    'SAMLLoginScreen',
    screen(() => import('@/auth/screens/providers/SAMLLoginScreen'), 'SAMLLoginScreen'),
    withHeader,
  ),
  row(
    'MicrosoftLoginScreen',
    screen(() => import('@/auth/screens/providers/MicrosoftLoginScreen'), 'MicrosoftLoginScreen'),
    withHeader,
  ),
  row(
    'OfflineScreen',
    screen(() => import('@/account/status/OfflineScreen'), 'OfflineScreen'),
  ),
  row('BlankModal', undefined, withHeader),
  row('ShareScreen', undefined, withHeader),
  row(
    'AccessibilityWebScreen',
    screen(() => import('@/auth/screens/menu/AccessibilityWebScreen'), 'AccessibilityWebScreen'),
    withHeader,
  ),
];

export const developerScreens = [
  row(
    'DevMenuNavigator',
    screen(() => import('@/account/dev/DevMenuNavigator'), 'DevMenuNavigator'),
  ),
];
