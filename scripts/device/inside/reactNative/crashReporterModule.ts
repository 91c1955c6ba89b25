import { fromBase64 } from '../base64';
import type { Modules, ReactNativeContext } from '../reactNativeModules';

/** Simulates Sentry. Every exception that the app sends counts as a problem. */
export function crashReporterModule({ outside, report }: ReactNativeContext): Modules {
  return {
    RNSentry: {
      async captureEnvelope(envelope: string) {
        const text = outside.decode(fromBase64(envelope));
        const crash = text.indexOf('"exception"');
        if (crash >= 0) report.add(`Reported as a crash: ${text.slice(crash, crash + 1500)}`);
        return true;
      },
    },
  };
}
