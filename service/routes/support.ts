import { requireUser, getSignedInUser } from '../access';
import { analyticsHost, crashReportHost, remoteConfigUrl } from '../configuration';
import type { Data } from '../data/data';
import { jsonReply } from '../replies';
import type { Router, ServiceRequest } from '../router';

export function supportRoutes(router: Router, data: Data) {
  const changeToken = (request: ServiceRequest) => {
    const { id: userId } = requireUser(data, request);
    const { token, is_active: isActive } = request.body ?? {};
    data.deviceTokens = data.deviceTokens.filter((one) => one.token !== token);
    if (isActive) data.deviceTokens.push({ userId, token });
    return {};
  };
  router.post('/api/device_tokens', changeToken);
  router.put('/api/device_tokens', changeToken);

  router.post('/api/contact-us/mail', (request) => {
    const { email, message } = request.body ?? {};
    if (!email || !message)
      return jsonReply(422, { error: 'Please fill in your email and message.' });
    data.supportMails.push({ ...request.body, userId: getSignedInUser(data, request)?.id });
    return { redirect_to: `https://${request.host}/contact-us/sent` };
  });

  // Accept analytics and crash reports without storing them. Tests find them in the gateway's log.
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
