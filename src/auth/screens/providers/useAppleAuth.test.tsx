import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AUTHENTICATE_APPLE } from '@/core/store/appActions';
import { createTestStore } from '@/core/store/createTestStore.testing';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import { signInWithApple } from '@/platform/appleSignIn';
import type { AppleSignInResult } from '@/platform/appleSignInTypes';
import { showSystemAlert } from '@/platform/systemAlert';
import { useAppleAuth } from './useAppleAuth';

// Only iOS has the native sign-in with Apple. Other devices open a web page.
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), isIOS: true }));
jest.mock('@/platform/appleSignIn', () => ({ signInWithApple: jest.fn() }));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

async function signUpWithApple(signInResult: AppleSignInResult) {
  jest.mocked(signInWithApple).mockResolvedValue(signInResult);
  const store = createTestStore(function* () {});
  bindStore(store as unknown as AppStore);
  const dispatch = jest.spyOn(store, 'dispatch');
  const { result } = renderHook(() => useAppleAuth({ authType: 'signup' }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await result.current.authenticateWithApple();
  return dispatch;
}

const account = { authorizationCode: 'code', identityToken: 'token' };

it.each([
  ['signs up a new user', 'new@example.org', 'signup'],
  ['logs in a returning user, for whom Apple sends no email address', undefined, 'login'],
])('%s', async (_, email, authType) => {
  const dispatch = await signUpWithApple({ ...account, email });
  expect(dispatch).toHaveBeenCalledWith({
    type: AUTHENTICATE_APPLE,
    payload: expect.objectContaining({
      data: expect.objectContaining({ ...account, tenantId: 1, authType }),
    }),
  });
});

it('shows no alert when the user cancels, and shows one for any other failure', async () => {
  await signUpWithApple({ error: 'cancelled' });
  expect(showSystemAlert).not.toHaveBeenCalled();
  await signUpWithApple({ error: 'unavailable' });
  expect(jest.mocked(showSystemAlert).mock.lastCall).toContain(
    'This service is not available, please upgrade to iOS 13+ to use this feature.',
  );
});
