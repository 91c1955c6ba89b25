import { UserApi } from '@/api/people/UserApi';
import { navigate } from '@/core/navigation/service';
import { showSystemAlert } from '@/platform/systemAlert';
import { verifyIdentity } from './verifyIdentity';

jest.mock('@/core/navigation/service', () => ({ navigate: jest.fn() }));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

it.each([
  ['the signed-in person', { id: 7 }, { id: 7 }, true],
  ['somebody else', { id: 7 }, { id: 8 }, false],
  ['nobody, while nobody is signed in', null, { error: 'Unauthorized' }, false],
  ['nobody, for a user without an id', {}, {}, false],
  ['an unreachable service', { id: 7 }, undefined, false],
])('a token of %s', async (_, user, owner, isOpened) => {
  jest.clearAllMocks();
  const fetchUser = jest.spyOn(UserApi, 'fetchUser');
  if (owner) fetchUser.mockResolvedValueOnce({ response: owner });
  else fetchUser.mockRejectedValueOnce(new TypeError('Network request failed'));

  await verifyIdentity(user, 'fresh');
  expect(fetchUser).toHaveBeenCalledWith('fresh');
  expect(jest.mocked(navigate).mock.calls).toEqual(
    isOpened ? [['DeleteAccountScreen', { token: 'fresh' }]] : [],
  );
  expect(showSystemAlert).toHaveBeenCalledTimes(isOpened ? 0 : 1);
});
