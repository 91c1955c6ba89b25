import * as Sentry from '@sentry/react-native';
import { configuration } from '@/platform/configuration';
import { isDevelopmentBuild, reach } from '@/platform/reach';
import type { ReportTags } from './crashReports';
import { getDiagnostics } from './diagnostics';
import { withoutSecrets } from './withoutSecrets';

export function start(): void {
  Sentry.init({
    dsn: intakeAddress(),
    environment: isDevelopmentBuild ? 'development' : 'production',
    // It wraps every timer and listener of the browser, for errors that reach the window anyway.
    integrations: (common) => common.filter(({ name }) => name !== 'BrowserApiErrors'),
    beforeBreadcrumb: ({ data, ...breadcrumb }) => {
      // Logged values can be whole records of the service; the message has their texts already.
      const { arguments: _logged, ...facts } = data ?? {};
      return withoutSecrets({ ...breadcrumb, data: facts });
    },
    beforeSend: (event) => ({
      ...withoutSecrets(event),
      // A crash that the library caught itself knows nothing yet of user and host.
      tags: { ...diagnosticsOfCrash(), ...event.tags },
    }),
  });
}

function diagnosticsOfCrash() {
  try {
    return getDiagnostics();
  } catch {
    return {}; // it crashed before there was a store to tell of anybody
  }
}

// The library sends with a fetch of its own, past the app's, so it is told the gateway's address.
function intakeAddress() {
  const { username, host, pathname } = new URL(configuration.crashReportKey);
  const address = new URL(reach(`https://${host}${pathname}`));
  address.username = username;
  return address.href;
}

export const addBreadcrumb = Sentry.addBreadcrumb;
export const flush = Sentry.flush;

export const captureReport = (value: unknown, tags: ReportTags): void =>
  void Sentry.captureException(value, { captureContext: { tags } });

export const captureCrash = (error: unknown): void =>
  void Sentry.captureException(error, { mechanism: { handled: false, type: 'onerror' } });
