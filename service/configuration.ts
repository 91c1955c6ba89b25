import { existsSync } from 'node:fs';
import path from 'node:path';

// Read the same files as the app's build so that the app and the service use the same hosts, IDs and secrets.
for (const name of ['.env.local', '.env']) {
  const file = path.join(__dirname, '..', name);
  if (existsSync(file)) process.loadEnvFile(file);
}

const { env } = process;

function value(name: string): string {
  const found = env[`EXPO_PUBLIC_${name}`];
  if (!found) throw new Error(`EXPO_PUBLIC_${name} is not set: see .env`);
  return found;
}

export const rootHost = value('ROOT_HOST');
export const tenantSuffix = value('TENANT_SUFFIX');
const developmentHost = value('DEV_ROOT_HOST');
export const developmentSuffix = value('DEV_TENANT_SUFFIX');
const stagingHost = value('STAGING_ROOT_HOST');
export const staticHost = value('STATIC_HOST');
export const mediaHost = value('MEDIA_HOST');
export const mapsHost = value('MAPS_HOST');

/** The client IDs of the app's official builds. No other app can sign users in. */
export const appIds = [value('APP_ID_ANDROID'), value('APP_ID_IOS')];
export const appSecret = value('APP_SECRET');
export const googleSignature = value('GOOGLE_OAUTH_SIGNATURE');
export const microsoftSignature = value('MICROSOFT_OAUTH_SIGNATURE');
export const microsoftClientId = value('MICROSOFT_CLIENT_ID');
export const microsoftClientSecret = value('MICROSOFT_CLIENT_SECRET');

/** Users who open this board get the developer menu. */
export const developerModeBoardId = Number(value('ACTIVATOR_BOARD_ID'));

export const crashReportHost = new URL(value('CRASH_REPORT_KEY')).host;
export const analyticsHost = new URL(value('ANALYTICS_URL')).host;
export const announcementHost = value('ANNOUNCEMENT_HOST');
export const announcementKey = value('ANNOUNCEMENT_KEY');
export const remoteConfigUrl = new URL(value('REMOTE_CONFIG_URL'));

const ownHosts = [rootHost, developmentHost, stagingHost];
const ownSuffixes = [tenantSuffix, developmentSuffix];

export const isOwnHost = (host: string) =>
  ownHosts.includes(host) || ownSuffixes.some((suffix) => host.endsWith(suffix));
