import { existsSync } from 'node:fs';
import path from 'node:path';

// The app's bundle was built from the same files, so both sides agree on hosts, ids and secrets.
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
export const staticHost = value('STATIC_HOST');

/** The registered builds of the app, which may sign people in. */
export const appIds = [value('APP_ID_ANDROID'), value('APP_ID_IOS')];
export const appSecret = value('APP_SECRET');
