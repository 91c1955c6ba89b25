import { UserApi } from '@/api/people/UserApi';
import { navigate } from '@/core/navigation/service';
import { clearToken } from '@/core/store/appActions';
import { createTestStore } from '@/core/store/createTestStore.testing';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import { showSystemAlert } from '@/platform/systemAlert';
import { openAccountDeletionIfVerified } from './openAccountDeletionIfVerified';

jest.mock('@/core/navigation/service', () => ({
  navigate: jest.fn(),
  navigationRef: {},
}));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const store = createTestStore(function* () {});
bindStore(store as unknown as AppStore);
beforeEach(() => jest.clearAllMocks());

it.each([
  ['the current user', { id: 7 }, { id: 7 }, true],
  ['another user', { id: 7 }, { id: 8 }, false],
  ['a signed-out user', null, { error: 'Unauthorized' }, false],
  ['users without an ID', {}, {}, false],
  ['the service is unreachable', { id: 7 }, undefined, false],
])(
  'opens the account deletion screen only for a token of the current user: %s',
  async (_, user, owner, isOpened) => {
    const fetchUser = jest.spyOn(UserApi, 'fetchUser');
    if (owner) fetchUser.mockResolvedValueOnce({ response: owner });
    else fetchUser.mockRejectedValueOnce(new TypeError('Network request failed'));

    await openAccountDeletionIfVerified(user, 'fresh');
    expect(fetchUser).toHaveBeenCalledWith('fresh');
    expect(jest.mocked(navigate).mock.calls).toEqual(
      isOpened ? [['DeleteAccountScreen', { token: 'fresh' }]] : [],
    );
    expect(showSystemAlert).toHaveBeenCalledTimes(isOpened ? 0 : 1);
  },
);

it('does not open the deletion screen if the user has since signed out', async () => {
  jest.spyOn(UserApi, 'fetchUser').mockResolvedValueOnce({ response: { id: 7 } });
  void openAccountDeletionIfVerified({ id: 7 }, 'fresh');
  store.dispatch(clearToken());
  for (let turn = 0; turn < 9; turn += 1) await Promise.resolve();
  expect(navigate).not.toHaveBeenCalled();
  expect(showSystemAlert).not.toHaveBeenCalled();
});
