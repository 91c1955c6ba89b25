import { __ } from '@/i18n/runtime';
import { contactSupportText } from '@/i18n/texts';
import { configuration } from '@/platform/configuration';
import { checkServerHealth } from '../serverHealth';
import { withoutQuery } from '../reporting/withoutSecrets';

/**
 * Thrown by `parseResponse` if there is no response. The sign-in screens don't show an alert for it, because the
 * offline indicator is already visible.
 */
export const HANDLED_EXCEPTION = __(
  'Sorry, the network request failed, please check your internet and try again.',
);

/**
 * Parses the JSON body of a response, whatever its status, because the body of an error response explains the problem.
 * If the body is invalid, throws a message to show to the user.
 */
export async function parseResponse(reply: Response | null | undefined): Promise<any> {
  checkServerHealth(reply);
  if (!reply?.status) throw HANDLED_EXCEPTION;
  const { status } = reply;

  // If the body is invalid, throw a message about the status instead of the parser's error, which doesn't help users
  // and can contain parts of the body.
  const value = await reply.json().catch(() => undefined);
  if (value) return value;
  throw `${statusText(reply)}\n(${status})`;
}

function statusText({ status, url }: Response): string {
  switch (status) {
    case 400:
      return __(contactSupportText, { address: configuration.supportEmail });
    case 401:
      return __('Invalid password.');
    case 403:
      return __('Invalid user agent or client ID.');
    case 404:
      return __('Service not found. %{url}', { url: `\n${withoutQuery(url)}` });
    case 500:
      return __('Service unavailable.');
    default:
      return `${__('An unknown error occurred.')} `;
  }
}
