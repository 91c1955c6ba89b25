import { __ } from '@/i18n/runtime';
import { contactSupportText } from '@/i18n/texts';
import { configuration } from '@/platform/configuration';
import { checkServerHealth } from '../serverHealth';
import { withoutQuery } from '../reporting/withoutSecrets';

/** The failure of a request that got no reply. Callers that catch it show no alert of their own. */
export const HANDLED_EXCEPTION = __(
  'Sorry, the network request failed, please check your internet and try again.',
);

/**
 * The value of a reply's body, whatever its status: the service explains a refusal there. Fails
 * with a text that can be shown as it is.
 */
export async function parseResponse(reply: Response | null | undefined): Promise<any> {
  checkServerHealth(reply);
  if (!reply?.status) throw HANDLED_EXCEPTION;
  const { status } = reply;

  // The status says more to a person than the parser, whose message also quotes the body.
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
