import * as Sentry from '@sentry/react-native';
import { configuration } from '@/platform/configuration';
import { isDevelopmentBuild, getReachableUrl } from '@/platform/getReachableUrl';
import type { ReportTags } from './crashReports';
import { getDiagnostics } from './diagnostics';
import { withoutSecrets } from './withoutSecrets';

export function start(): void {
  Sentry.init({
    dsn: getDsn(),
    environment: isDevelopmentBuild ? 'development' : 'production',
    // Leave out the integration `BrowserApiErrors`. In browsers, it wraps every timer and listener to catch their
    // errors, but uncaught errors reach `window` anyway, where Sentry catches them too.
    integrations: (common) => common.filter(({ name }) => name !== 'BrowserApiErrors'),
    beforeBreadcrumb: ({ data, ...breadcrumb }) => {
      // Drop the logged values, which can be whole records from the service. The message already contains their text.
      const { arguments: _logged, ...otherData } = data ?? {};
      return withoutSecrets({ ...breadcrumb, data: otherData });
    },
    beforeSend: (event) => ({
      ...withoutSecrets(event),
      // Add the user and the host, which are missing from reports of crashes that Sentry catches itself.
      tags: { ...tryGetDiagnostics(), ...event.tags },
    }),
  });
}

function tryGetDiagnostics() {
  try {
    return getDiagnostics();
  } catch {
    return {}; // the app crashed before the store was created
  }
}

// In a development build, all requests go through a gateway. Sentry doesn't use the app's `fetch`, which would add the
// gateway's URL, so add it here.
function getDsn() {
  const { username, host, pathname } = new URL(configuration.crashReportKey);
  const address = new URL(getReachableUrl(`https://${host}${pathname}`));
  address.username = username;
  return address.href;
}

export const addBreadcrumb = Sentry.addBreadcrumb;
export const flush = Sentry.flush;

export const captureReport = (value: unknown, tags: ReportTags): void =>
  void Sentry.captureException(value, { captureContext: { tags } });

export const captureCrash = (error: unknown): void =>
  void Sentry.captureException(error, { mechanism: { handled: false, type: 'onerror' } });
