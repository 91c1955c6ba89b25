import { call, put, takeLatest } from 'redux-saga/effects';
import {
  fetchAuthServices,
  isSuccessfulFetchAuthServicesReply,
  isSuccessfulLoginWithEmailPasswordReply,
  isSuccessfulSignupWithEmailPasswordReply,
  logInWithEmailPassword,
  signupWithEmailPassword,
} from '@/api/signIn/passwordSignIn';
import { getApiClient } from '@/core/connection/ApiClientContainer';
import { failureText } from '@/core/failureText';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import * as app from '@/core/store/appActions';
import { guarded } from '@/core/store/guarded';
import { __ } from '@/i18n/runtime';
import type { NoAuthServices, PasswordError } from '@/records/signInReplies';
import type { TenantRecord } from '@/records/TenantRecord';
import { findTenant } from './findTenant';
import { verifyIdentity } from './verifyIdentity';

/**
 * The requests behind the password screens. A newer one of the same kind replaces the one before, whose
 * screen then hears nothing; so nothing here stands in a `finally`, which would run for that one as well.
 */
export function* watchTenantSaga() {
  yield takeLatest(app.GET_TENANT_DETAIL, guarded(fetchTenantDetailsSaga));
  yield takeLatest(app.AUTHENTICATE_SERVICES, guarded(fetchAuthServicesSaga));
  yield takeLatest(app.AUTHENTICATE_USER, guarded(authenticateUserSaga));
  yield takeLatest(app.SIGN_UP_USER, guarded(signupUserSaga));
}

function* fetchTenantDetailsSaga({ payload }: ReturnType<typeof app.getTenantDetails>) {
  const { tenantedHost, handleSuccessReply, setInvalidDomain, stopLoading } = payload;
  if (!tenantedHost || tenantedHost.includes(' ')) {
    void RequestClass.alert(__('Please enter in a valid host name.'));
    return stopLoading();
  }
  try {
    const tenant: TenantRecord | undefined = yield call(findTenant, tenantedHost);
    if (tenant) {
      yield put(app.setTenantedHostName({ tenantedHostName: tenant.domain_name }));
      handleSuccessReply(tenant);
    } else {
      setInvalidDomain();
    }
  } catch {
    showFailure();
  }
  stopLoading();
}

function* fetchAuthServicesSaga({ payload }: ReturnType<typeof app.authenticateServices>) {
  const { email, handleSuccessReply, handleFailureReply, handleErrorRequest } = payload;
  try {
    const reply: unknown = yield call(() =>
      getApiClient().request(fetchAuthServices, { emailOrUsername: email }),
    );
    if (isSuccessfulFetchAuthServicesReply(reply)) handleSuccessReply(reply);
    else yield call(handleFailureReply, reply as NoAuthServices);
  } catch (error) {
    showFailure(error);
    handleErrorRequest();
  }
}

function* authenticateUserSaga({ payload }: ReturnType<typeof app.authenticateUser>) {
  const { user, loginMode = 'auth', handleError, onFinishRequest } = payload;
  try {
    const reply: unknown = yield call(() =>
      getApiClient().request(logInWithEmailPassword, account(payload)),
    );
    if (!isSuccessfulLoginWithEmailPasswordReply(reply)) {
      handleError(reply as PasswordError);
    } else if (loginMode === 'auth') {
      yield put(app.setTokenAndUser({ token: reply.accessToken }));
    } else if (loginMode === 'accountDeletion') {
      yield call(verifyIdentity, user, reply.accessToken);
      onFinishRequest?.();
    }
  } catch (error) {
    showFailure(error);
    onFinishRequest?.();
  }
}

function* signupUserSaga({ payload }: ReturnType<typeof app.signupUser>) {
  const { handleError, onFinishRequest } = payload;
  try {
    const reply: unknown = yield call(() =>
      getApiClient().request(signupWithEmailPassword, account(payload)),
    );
    if (isSuccessfulSignupWithEmailPasswordReply(reply)) {
      yield put(app.setTokenAndUser({ token: reply.credentials.accessToken }));
    } else {
      handleError(reply as PasswordError);
    }
  } catch (error) {
    showFailure(error);
    onFinishRequest?.();
  }
}

type Account = { email: string; password: string; tenantId: number };

const account = ({ email, password, tenantId }: Account) => ({
  clientId: Settings.APP_ID,
  clientSecret: Settings.APP_SECRET,
  email,
  password,
  tenantId,
  expiry: Date.now() + 1_000_000,
});

/** Not awaited: a message that nobody closes must not hold up the screen behind it. */
function showFailure(error?: unknown) {
  void RequestClass.alert(failureText(error, __('Something went wrong. Please try again')));
}
