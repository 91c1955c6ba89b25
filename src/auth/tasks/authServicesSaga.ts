import { call, put, select, takeLatest } from 'redux-saga/effects';
import {
  exchangeAppleToken,
  exchangeGoogleAuthCode,
  exchangeMicrosoftAuthCode,
  exchangeSkoletubeAuthCode,
} from '@/api/signIn/providerSignIn';
import { UserApi } from '@/api/people/UserApi';
import { getApiClient } from '@/core/connection/ApiClientContainer';
import { failureText } from '@/core/failureText';
import type { LoginMode } from '@/core/navigation/routes';
import { Settings } from '@/core/Settings';
import * as app from '@/core/store/appActions';
import type { StoredUser } from '@/core/store/appState';
import { guarded } from '@/core/store/guarded';
import { selectCurrentUser } from '@/core/store/selectors';
import type { ProviderSignIn } from '@/core/store/signInPayloads';
import { __ } from '@/i18n/runtime';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';
import { verifyIdentity } from './verifyIdentity';

/** Turns what a provider handed over into the service's own token. */
export function* watchAuthServicesSaga() {
  yield takeLatest(app.AUTHENTICATE_APPLE, guarded(authenticateApple));
  yield takeLatest(app.AUTHENTICATE_GOOGLE, guarded(authenticateGoogle));
  yield takeLatest(app.AUTHENTICATE_MICROSOFT, guarded(authenticateMicrosoft));
  yield takeLatest(app.AUTHENTICATE_SKOLETUBE, guarded(authenticateSkoletube));
}

function* authenticateApple({ payload }: ReturnType<typeof app.authenticateApple>) {
  const { authType, authorizationCode, identityToken, ...person } = payload.data;
  yield* signIn(payload, async () => {
    const { accessToken, error } = await getApiClient().request(exchangeAppleToken, {
      authType,
      clientSecret: Settings.APP_SECRET,
      clientId: Settings.APP_ID,
      authCode: authorizationCode,
      idToken: identityToken,
      firstName: person.firstName,
      lastName: person.lastName,
      tenantId: person.tenantId,
      email: person.email,
    });
    if (!accessToken) throw error;
    return accessToken;
  });
}

function* authenticateGoogle({ payload }: ReturnType<typeof app.authenticateGoogle>) {
  yield* signIn(payload, async () => {
    const { code } = await getApiClient().request(exchangeGoogleAuthCode, {
      tenantId: payload.tenantId,
      signature: Settings.GOOGLE_OAUTH_SIGNATURE,
      authCode: payload.code,
    });
    return tokenForCode(code);
  });
}

function* authenticateMicrosoft({ payload }: ReturnType<typeof app.authenticateMicrosoft>) {
  yield* signIn(payload, async () => {
    const { code } = await getApiClient().request(exchangeMicrosoftAuthCode, {
      signature: Settings.MICROSOFT_OAUTH_SIGNATURE,
      clientId: Settings.APP_ID,
      tenantId: payload.tenantId,
      msToken: payload.token,
    });
    return tokenForCode(code);
  });
}

function* authenticateSkoletube({ payload }: ReturnType<typeof app.authenticateSkoletube>) {
  // Its links only ever sign in.
  yield* signIn({ ...payload, loginMode: 'auth' }, async () => {
    const { accessToken: code } = await getApiClient().request(exchangeSkoletubeAuthCode, {
      expiry: Date.now() + 120_000,
      clientSecret: Settings.APP_SECRET,
      clientId: Settings.APP_ID,
      skoletubeKey: payload.key,
      tenantId: payload.tenantId,
    });
    return tokenForCode(code);
  });
}

/** An exchange that gave no code is not judged here: the service's answer to none says why. */
async function tokenForCode(code = ''): Promise<string> {
  const { response, error } = await UserApi.requestOauthToken(code);
  if (!response) throw error;
  return response.accessToken;
}

function* signIn(
  { loginMode = 'auth', onSubmitRequest, onFinishRequest }: ProviderSignIn,
  getToken: () => Promise<string>,
) {
  onSubmitRequest?.();
  yield put(app.setLoginProcess({ logInProcess: 'ONGOING' }));
  try {
    const token: string = yield call(getToken);
    yield call(handleOauthToken, token, loginMode);
  } catch (error) {
    yield call(handleLoginError, { error });
  }
  // Not in a `finally`, which would also run for a sign-in that a newer one replaced.
  onFinishRequest?.();
}

function* handleOauthToken(token: string, mode: LoginMode) {
  if (mode === 'auth') yield put(app.setTokenAndUser({ token }));
  if (mode === 'accountDeletion') {
    const user: StoredUser | null = yield select(selectCurrentUser);
    yield call(verifyIdentity, user, token);
  }
}

function* handleLoginError({ error }: { error: unknown }) {
  AlertModule.showAlert({
    emojiIcon: warningSign,
    title: __('Oops!'),
    message: failureText(error),
    buttons: [{ title: __('Okay'), style: 'primary' }],
  });
  yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
}
