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
import { guarded } from '@/core/store/guarded';
import { RNSecureStorage } from '@/core/store/secureToken';
import { changesOfPerson } from '@/core/store/smallSlices';
import type { RootState } from '@/core/store/state';
import { screenLeft, whileSamePerson } from '@/core/whileHere';
import { __ } from '@/i18n/runtime';
import { followAsNextPerson } from '@/links/handleLink';
import { showSystemAlert } from '@/platform/systemAlert';
import { headerText } from '@/records/readers';
import { rememberPlace, returnToPlace } from './placeLeft';
import { takeAsked } from './takeAsked';

/** Every sign-in ends here: the token is stored, the user is fetched, the app switches by itself. */
export function* watchUserSaga() {
  yield takeEvery(app.SET_TOKEN_AND_USER, guarded(setTokenAndUser));
  yield takeEvery(app.FETCH_USER, guarded(fetchUser));
  yield takeLeading(eventChannel<RefusedToken>(onTokenRefused), guarded(checkSession));
  yield takeEvery(app.SET_USER, guarded(goBackToPlace));
  yield takeLatest(app.SET_TOKEN_ONLY, guarded(writeNewTokenToSecureStorage));
  yield takeLatest(app.CLEAR_TOKEN, guarded(clearTokenFromSecureStorage));
  yield takeLatest(app.MASTER_RESET, guarded(clearTokenFromSecureStorage));
  yield* takeAsked('EXCHANGE_MDM_TOKEN', exchangeMDMTokenForOauth);
  yield* takeAsked('OAUTH2_AUTHENTICATE', oauth2Authenticate);
}

const selectApp = (state: RootState) => state.app;
const selectIsSigningIn = ({ app }: RootState) => app.logInProcess === 'ONGOING';

function* setTokenAndUser({ payload }: ReturnType<typeof app.setTokenAndUser>) {
  // Any other text, from a page perhaps, would fail every request from now on.
  if (!headerText(payload.token)) {
    yield call(handleLoginError);
    return;
  }
  const { user }: RootState['app'] = yield select(selectApp);
  // Beside the new token, the last person would count as signed in with it.
  if (user) yield put(app.clearUser());
  yield put(app.setLoginProcess({ logInProcess: 'ONGOING' }));
  // The token first, so that the user is asked for with it.
  yield put(app.setTokenOnly({ token: payload.token }));
  yield put(app.fetchUser());
  // The screen of somebody who was signed in goes by itself.
  if (user?.id) return;
  const { isLeft } = yield race({
    isLeft: call(screenLeft),
    isOver: take([app.SET_USER, ...changesOfPerson]),
  });
  if (isLeft) yield put(app.clearToken());
}

function* fetchUser({ payload: { isQuiet } }: ReturnType<typeof app.fetchUser>) {
  const { token, user }: RootState['app'] = yield select(selectApp);
  // The key store has lost the token. No answer is waited for: the person may be signing in again by then.
  if (user && !token) yield call(endSession, false);
  const isSigningIn: boolean = yield select(selectIsSigningIn);
  try {
    const { response } = yield call(() => whileSamePerson(UserApi.fetchUser()));
    yield put(app.setUser({ user: response }));
    yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
  } catch (error) {
    // A new session has begun meanwhile, and takes the place of the old one.
    const hasNewSession: boolean = !isSigningIn && (yield select(selectIsSigningIn));
    if (hasNewSession) return;
    if (error instanceof Refusal) yield call(endSession, isSigningIn);
    else if (isSigningIn || !isQuiet) yield call(handleLoginError, error);
  }
}

/** The token has run out, or never was one. */
function* endSession(isSigningIn: boolean) {
  const { token, user }: RootState['app'] = yield select(selectApp);
  if (isSigningIn) {
    yield call(handleLoginError);
    yield put(app.clearToken());
  } else if (token || user) {
    if (user) yield call(rememberPlace, user.id);
    yield put(app.logout());
  }
}

/** A board may be closed to somebody who is well signed in: only the service can say whom it still knows. */
function* checkSession({ address, authorization }: RefusedToken) {
  const { token, user }: RootState['app'] = yield select(selectApp);
  const isPresent = user && authorization === `Bearer ${token}`;
  if (!isPresent || address.endsWith('/session')) return;
  // Somebody else gets no answer to it, and a session of their own to check.
  yield race([call(fetchUser, app.fetchUser()), take(changesOfPerson)]);
}

function* goBackToPlace({ payload }: ReturnType<typeof app.setUser>) {
  yield call(returnToPlace, payload.user?.id);
  yield call(followAsNextPerson);
}

function* writeNewTokenToSecureStorage({ payload }: ReturnType<typeof app.setTokenOnly>) {
  const stored: string | null = yield call(RNSecureStorage.getToken);
  if (stored !== payload.token) yield call(RNSecureStorage.setToken, payload.token);
}

function* clearTokenFromSecureStorage() {
  const stored: string | null = yield call(RNSecureStorage.getToken);
  if (stored !== null) yield call(RNSecureStorage.clearToken);
}

export function* handleLoginError(failure?: unknown) {
  // Not awaited: a question that nobody answers must not hold up the task.
  void RequestClass.alert(failure);
  yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
}

type DeviceManagement = { CONFIG: { host: string; user: string; hash: string } };

function* exchangeMDMTokenForOauth({ CONFIG }: DeviceManagement & { type: string }) {
  const { response, error } = yield call(UserApi.exchangeMDMTokenForOauth, CONFIG);
  if (!error && !response?.error) return response?.access_token;
  yield call(handleLoginError);
  yield spawn(explainManagedSignIn);
}

function* explainManagedSignIn() {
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
    // told like a refusal
  }
  yield call(handleLoginError);
}
