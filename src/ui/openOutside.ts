import { openInOtherApp } from '@/core/openInOtherApp';
import { errorTracker } from '@/core/reporting/errorTracker';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';

/** Opens a link outside the app. Shows an alert if no app can open it, for example a phone number on a tablet. */
export async function openOutside(url: string): Promise<void> {
  try {
    await openInOtherApp(url);
  } catch {
    // Don't check `canOpenURL` first: on Android, it works only for links that the app's manifest declares.
    void showMessage(__("Opening this link isn't supported."));
    errorTracker('[OpenURLFailed] opening this url failed:', { url: withoutPersonalData(url) });
  }
}

/** Keeps only the scheme of "mailto:" and "tel:" links, because the rest identifies a person. */
const withoutPersonalData = (url: string) =>
  /^https?:/i.test(url) ? withoutQuery(url) : url.replace(/:[^]*/, ':');
