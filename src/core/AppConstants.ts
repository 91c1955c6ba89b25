import { configuration } from '@/platform/configuration';
import { systemName } from '@/platform/device';

const platformLabels: Record<string, string> = { ios: 'iOS', android: 'Android' };

export const platformLabel = (system: string) =>
  platformLabels[system] ?? system.charAt(0).toUpperCase() + system.slice(1);

const appIds: Record<string, string> = {
  ios: configuration.appIdIOS,
  android: configuration.appIdAndroid,
};

export function createAppConstants(system: string) {
  const label = platformLabel(system);
  return Object.freeze({
    appId: appIds[system] ?? '',
    appSecret: configuration.appSecret,
    cloudflareAccessClientId: configuration.accessGatewayClientId,
    cloudflareAccessClientSecret: configuration.accessGatewayClientSecret,
    googleOauthSignature: configuration.googleSignature,
    googleCloud: {
      webClientId: configuration.googleWebClientId,
      iosClientId: configuration.googleIOSClientId,
    },
    microsoftOauthSignature: configuration.microsoftSignature,
    microsoftCredentials: {
      clientId: configuration.microsoftClientId,
      clientSecret: configuration.microsoftClientSecret,
      redirectUri: `https://${configuration.rootHost}/auth/ms_graph/callback`,
      scope: 'openid email profile https://graph.microsoft.com/User.Read',
    },
    userAgent: (version: string) => `Corkel_${label}_${version}`,
    applicationAgent: (version: string) => `${label} ${version}`,
  });
}

export const AppConstants = createAppConstants(systemName);
