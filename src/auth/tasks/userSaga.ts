import { eventChannel } from 'redux-saga';
import {
  call,
  delay,
  put,
  race,
  select,
  spawn,
  take,
  takeEvery,
  takeLatest,
  takeLeading,
} from 'redux-saga/effects';
import { UserApi } from '@/api/people/UserApi';
import { onTokenRefused, type RefusedToken } from '@/core/connection/tokenRefusals';
import { Refusal } from '@/core/refusal';
import { RequestClass } from '@/core/requests/RequestClass';
import * as app from '@/core/store/appActions';
import { withErrorLogging } from '@/core/store/withErrorLogging';
import { RNSecureStorage } from '@/core/store/secureToken';
import { userChangeActions } from '@/core/store/smallSlices';
import type { RootState } from '@/core/store/state';
import { waitForScreenExit, whileSameUser } from '@/core/whileSameScreen';
import { __ } from '@/i18n/runtime';
import { openReturnUrl } from '@/links/handleLink';
import { showSystemAlert } from '@/platform/systemAlert';
import { headerSafeText } from '@/records/parsers';
import { saveOpenScreens, restoreOpenScreens } from './openScreens';
import { watchSignInAction } from './watchSignInAction';

/** Completes every sign-in: stores the token and fetches the user. The app then switches screens automatically. */
export function* watchUserSaga() {
  yield takeEvery(app.SET_TOKEN_AND_USER, withErrorLogging(setTokenAndUser));
  yield takeEvery(app.FETCH_USER, withErrorLogging(fetchUser));
  yield takeLeading(eventChannel<RefusedToken>(onTokenRefused), withErrorLogging(checkSession));
  yield takeEvery(app.SET_USER, withErrorLogging(restoreAfterSignIn));
  yield takeLatest(app.SET_TOKEN_ONLY, withErrorLogging(writeNewTokenToSecureStorage));
  yield takeLatest(app.CLEAR_TOKEN, withErrorLogging(clearTokenFromSecureStorage));
  yield takeLatest(app.MASTER_RESET, withErrorLogging(clearTokenFromSecureStorage));
  yield* watchSignInAction('EXCHANGE_MDM_TOKEN', exchangeMDMTokenForOauth);
  yield* watchSignInAction('OAUTH2_AUTHENTICATE', oauth2Authenticate);
}

const selectApp = (state: RootState) => state.app;
const selectIsSigningIn = ({ app }: RootState) => app.logInProcess === 'ONGOING';

function* setTokenAndUser({ payload }: ReturnType<typeof app.setTokenAndUser>) {
  // Refuse a token with invalid characters, for example from a web page, because it would make every later request
  // fail.
  if (!headerSafeText(payload.token)) {
    yield call(handleLoginError);
    return;
  }
  const { user }: RootState['app'] = yield select(selectApp);
  // Clear the previous user first. Otherwise, they would count as signed in with the new token.
  if (user) yield put(app.clearUser());
  yield put(app.setLoginProcess({ logInProcess: 'ONGOING' }));
  // Store the token first, because the request for the user needs it.
  yield put(app.setTokenOnly({ token: payload.token }));
  yield put(app.fetchUser());
  // If a user was already signed in, their screen closes now. Return early, because the code below would mistake this
  // for the user leaving the sign-in screen and cancel the sign-in.
  if (user?.id) return;
  const { hasLeftScreen } = yield race({
    hasLeftScreen: call(waitForScreenExit),
    hasFinished: take([app.SET_USER, ...userChangeActions]),
  });
  if (hasLeftScreen) yield put(app.clearToken());
}

function* fetchUser({ payload: { isQuiet } }: ReturnType<typeof app.fetchUser>) {
  const isSigningIn: boolean = yield select(selectIsSigningIn);
  try {
    const { response } = yield call(() => whileSameUser(UserApi.fetchUser()));
    yield put(app.setUser({ user: response }));
    yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
  } catch (error) {
    // If the user has since started to sign in again, ignore the error, because the new session replaces this one.
    const hasNewSession: boolean = !isSigningIn && (yield select(selectIsSigningIn));
    if (hasNewSession) return;
    if (error instanceof Refusal) yield call(endSession, isSigningIn);
    else if (isSigningIn || !isQuiet) yield call(handleLoginError, error);
  }
}

/** Handles a token that the service has refused: shows an alert during a sign-in, and otherwise signs the user out. */
function* endSession(isSigningIn: boolean) {
  const { token, user }: RootState['app'] = yield select(selectApp);
  if (isSigningIn) {
    yield call(handleLoginError);
    yield put(app.clearToken());
  } else if (token || user) {
    if (user) yield call(saveOpenScreens, user.id);
    yield put(app.logout());
  }
}

/**
 * Fetches the user after the service has refused a token. This shows whether the token has expired or the user only
 * lacks access to the board that they wanted to open.
 */
function* checkSession({ address, authorization }: RefusedToken) {
  const { token, user }: RootState['app'] = yield select(selectApp);
  const isCurrentToken = user && authorization === `Bearer ${token}`;
  if (!isCurrentToken || address.endsWith('/session')) return;
  // If the user signs out in the meantime, `fetchUser` never finishes. Stop waiting for it then, because `takeLeading`
  // would otherwise ignore the next user's refused tokens.
  yield race([call(fetchUser, app.fetchUser()), take(userChangeActions)]);
}

function* restoreAfterSignIn({ payload }: ReturnType<typeof app.setUser>) {
  yield call(restoreOpenScreens, payload.user?.id);
  yield call(openReturnUrl);
}

function* writeNewTokenToSecureStorage({ payload }: ReturnType<typeof app.setTokenOnly>) {
  const stored: string | null = yield call(RNSecureStorage.getToken);
  if (stored !== payload.token) yield call(RNSecureStorage.setToken, payload.token);
}

function* clearTokenFromSecureStorage() {
  // Clear the token even if it can't be read now. Otherwise, a later launch could read it and sign the user in again.
  const stored: string | null = yield call(() => RNSecureStorage.getToken().catch(() => ''));
  // If another user has signed in in the meantime, the secure store contains their token.
  const { token }: RootState['app'] = yield select(selectApp);
  if (stored !== null && !token) yield call(RNSecureStorage.clearToken);
}

export function* handleLoginError(failure?: unknown) {
  // Don't wait for the alert, because the user could leave it open and block the saga.
  void RequestClass.alert(failure);
  yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
}

type DeviceManagement = { CONFIG: { host: string; user: string; hash: string } };

function* exchangeMDMTokenForOauth({ CONFIG }: DeviceManagement & { type: string }) {
  const { response, error } = yield call(UserApi.exchangeMDMTokenForOauth, CONFIG);
  if (!error && !response?.error) return response?.access_token;
  yield call(handleLoginError);
  yield spawn(showManagedSignInError);
}

function* showManagedSignInError() {
  yield delay(3000);
  showSystemAlert(
    __('Login failed'),
    __('The token you are using to sign in is no longer valid.'),
    [{ text: __('Dismiss') }],
    { cancelable: true },
  );
}

function* oauth2Authenticate({ code }: { type: string; code: string }) {
  try {
    const { response } = yield call(UserApi.requestOauthToken, code);
    if (response) return response.accessToken;
  } catch {
    // Show the same alert as for a refused code.
  }
  yield call(handleLoginError);
}
