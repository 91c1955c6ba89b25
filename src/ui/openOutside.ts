import { leaveApp } from '@/core/leaveApp';
import { errorTracker } from '@/core/reporting/errorTracker';
import { RequestClass } from '@/core/requests/RequestClass';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { __ } from '@/i18n/runtime';

/** Opens a link outside the app. A tablet without a phone app has nothing for a number: then it says so. */
export async function openOutside(url: string): Promise<void> {
  try {
    await leaveApp(url);
  } catch {
    // Android answers beforehand only for links that the app's manifest names, so this is how we know.
    void RequestClass.alert(__("Opening this link isn't supported."));
    errorTracker('[OpenURLFailed] opening this url failed:', { url: withoutPersonalData(url) });
  }
}

/** Behind "mailto:" or "tel:" stands a person. */
const withoutPersonalData = (url: string) =>
  /^https?:/i.test(url) ? withoutQuery(url) : url.replace(/:[^]*/, ':');
