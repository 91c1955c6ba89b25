import { requireUser } from '../access';
import { analyticsHost, crashReportHost, remoteConfigUrl } from '../configuration';
import type { Data } from '../data/data';
import { jsonReply } from '../replies';
import type { Router, ServiceRequest } from '../router';

/** Accepts device tokens, messages and reports without storing them. Tests find them in the gateway's log. */
export function supportRoutes(router: Router, data: Data) {
  const acceptToken = (request: ServiceRequest) => {
    requireUser(data, request);
    return {};
  };
  router.post('/api/device_tokens', acceptToken);
  router.put('/api/device_tokens', acceptToken);

  router.post('/api/contact-us/mail', ({ body, host }) => {
    if (!body?.email || !body.message)
      return jsonReply(422, { error: 'Please fill in your email and message.' });
    return { redirect_to: `https://${host}/contact-us/sent` };
  });

  router.on(analyticsHost).post('/**', () => ({}));
  router.on(crashReportHost).post('/**', () => ({}));
  router.on(remoteConfigUrl.host).get(remoteConfigUrl.pathname, () => ({
    test_user_groups: JSON.stringify({
      groups: [
        {
          groupId: 'internal',
          matchers: [{ matchType: 'pattern', pattern: '@staff\\.corkel\\.test$' }],
        },
        {
          groupId: 'beta',
          extends: 'internal',
          matchers: [{ matchType: 'exact', values: ['ann@example.org'] }],
        },
      ],
    }),
  }));
}
