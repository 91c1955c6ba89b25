import { aWall } from '@/records/records.testing';
import type { WallPrivacyPolicy } from '@/records/WallPrivacyPolicy';
import { describeRemakePrivacy } from './describeRemakePrivacy';

it.each<[Partial<WallPrivacyPolicy>, RegExp]>([
  [{ is_listed: true, password_protected: true }, /will be public/],
  [{ password_protected: true }, /password protected/],
  [{ tenant_access: 0, public_access: 0 }, /will be private/],
  [{ tenant_access: 0, public_access: 2 }, /will be secret\.$/],
  [{ tenant_access: 1, members_only: true }, /will be secret\. It will be shared/],
  [{ tenant_access: 1 }, /organization-wide/],
])('describes who can see the remake of a board with %j', (policy, text) => {
  const { privacy_policy } = aWall();
  const closed = { is_listed: false, password_protected: false };
  expect(
    describeRemakePrivacy({ privacy_policy: { ...privacy_policy, ...closed, ...policy } }),
  ).toMatch(text);
});
