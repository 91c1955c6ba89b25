import type { ConfigContext, ExpoConfig } from 'expo/config';

/** Adds to app.json what differs from build to build. */
export default function configure({ config }: ConfigContext): ExpoConfig {
  return {
    ...(config as ExpoConfig),
    android: {
      ...config.android,
      // Without the file a device gets no notifications.
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
      // Links to the service's own hosts open the app.
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [
            { scheme: 'https', host: process.env.EXPO_PUBLIC_ROOT_HOST },
            { scheme: 'https', host: `*${process.env.EXPO_PUBLIC_TENANT_SUFFIX}` },
          ],
        },
      ],
    },
  };
}
