import { call, delay, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import { UserApi } from '@/api/people/UserApi';
import { RequestClass } from '@/core/requests/RequestClass';
import {
  CLEAR_TOKEN,
  FETCH_USER,
  fetchUser as fetchUserAction,
  MASTER_RESET,
  SET_TOKEN_AND_USER,
  SET_TOKEN_ONLY,
  setLoginProcess,
  setTokenAndUser as setTokenAndUserAction,
  setTokenOnly,
  setUser,
} from '@/core/store/appActions';
import { guarded } from '@/core/store/guarded';
import { RNSecureStorage } from '@/core/store/secureToken';
import { selectToken } from '@/core/store/selectors';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';

/** Every sign-in ends here: the token is stored, the user is fetched, the app switches by itself. */
export function* watchUserSaga() {
  yield takeEvery(SET_TOKEN_AND_USER, guarded(setTokenAndUser));
  yield takeEvery(FETCH_USER, guarded(fetchUser));
  yield takeLatest(SET_TOKEN_ONLY, guarded(writeNewTokenToSecureStorage));
  yield takeLatest(CLEAR_TOKEN, guarded(clearTokenFromSecureStorage));
  yield takeLatest(MASTER_RESET, guarded(clearTokenFromSecureStorage));
  yield takeEvery('EXCHANGE_MDM_TOKEN', guarded(exchangeMDMTokenForOauth));
  yield takeEvery('OAUTH2_AUTHENTICATE', guarded(oauth2Authenticate));
}

function* setTokenAndUser({ payload }: ReturnType<typeof setTokenAndUserAction>) {
  // The token first, so that the user is asked for with it.
  yield put(setTokenOnly({ token: payload.token }));
  yield put(fetchUserAction());
}

function* fetchUser() {
  const token: string | null = yield select(selectToken);
  try {
    const { response } = yield call(UserApi.fetchUser);
    // Whoever signed out meanwhile must not come back, least of all beside the token of the next person.
    const tokenNow: string | null = yield select(selectToken);
    if (tokenNow !== token) return;
    // A refusal is stored as well: it has no id, and that is how an expired token signs out.
    yield put(setUser({ user: response }));
    yield put(setLoginProcess({ logInProcess: 'NONE' }));
  } catch (error) {
    yield call(handleLoginError, { error });
  }
}

function* writeNewTokenToSecureStorage({ payload }: ReturnType<typeof setTokenOnly>) {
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
  yield put(setLoginProcess({ logInProcess: 'NONE' }));
}

type DeviceManagement = { CONFIG: { host: string; user: string; hash: string } };

function* exchangeMDMTokenForOauth({ CONFIG }: DeviceManagement & { type: string }) {
  const { response, error } = yield call(UserApi.exchangeMDMTokenForOauth, CONFIG);
  if (error || response?.error) {
    yield call(handleLoginError);
    yield delay(3000);
    showSystemAlert(
      __('Login failed'),
      __('The token you are using to sign in is no longer valid.'),
      [{ text: __('Dismiss') }],
      { cancelable: true },
    );
  } else if (response?.access_token) {
    yield put(setTokenAndUserAction({ token: response.access_token }));
  }
}

function* oauth2Authenticate({ code }: { type: string; code: string }) {
  yield put(setLoginProcess({ logInProcess: 'NONE' }));
  try {
    const { response } = yield call(UserApi.requestOauthToken, code);
    if (response) yield put(setTokenAndUserAction({ token: response.accessToken }));
    else yield call(handleLoginError);
  } catch {
    yield call(handleLoginError);
  }
}
