import { fromBase64 } from '../base64';
import type { Modules, ToolkitPhone } from '../toolkitModules';

/** What the app reports as a crash would have been one. */
export function crashReporter({ outside, report }: ToolkitPhone): Modules {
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
