import { call, put, race, take, takeEvery } from 'redux-saga/effects';
import * as app from '@/core/store/appActions';
import { withErrorLogging } from '@/core/store/withErrorLogging';
import { userChangeActions } from '@/core/store/smallSlices';
import { waitForScreenExit } from '@/core/whileSameScreen';

/** The actions for all requests from the sign-in screens. A new request cancels the previous one. */
const requestActions: string[] = [
  app.GET_TENANT_DETAIL,
  app.AUTHENTICATE_SERVICES,
  app.AUTHENTICATE_USER,
  app.SIGN_UP_USER,
  app.AUTHENTICATE_APPLE,
  app.AUTHENTICATE_GOOGLE,
  app.AUTHENTICATE_MICROSOFT,
  app.AUTHENTICATE_SKOLETUBE,
];

type Worker<Action> = (action: Action) => Generator<unknown, string | void, any>;

/**
 * Runs `worker` for each action of a type and shows a spinner until it finishes. Cancels the worker when the user
 * leaves the screen, makes another request, or signs in or out. If the worker returns a token, signs the user in with
 * it. Inside the worker, run the screen's callbacks with `yield call`. They may cancel the worker, and redux-saga can't
 * cancel a generator while its code is running.
 */
export function* watchSignInAction<Action extends { type: string }>(
  type: Action['type'],
  worker: Worker<Action>,
) {
  // If the user presses "Sign up" again, only show the spinner, because a second request for the same account would
  // fail.
  const ignoresRepeats = type === app.SIGN_UP_USER;
  const cancelActions = [...requestActions, ...userChangeActions].filter(
    (action) => !ignoresRepeats || action !== type,
  );
  let isRunning = false;

  yield takeEvery(
    type,
    withErrorLogging(function* (action: Action) {
      yield put(app.setLoginProcess({ logInProcess: 'ONGOING' }));
      if (ignoresRepeats && isRunning) return;
      isRunning = true;
      const { token, isCancelled } = yield race({
        token: call(worker, action),
        hasLeftScreen: call(waitForScreenExit),
        isCancelled: take(cancelActions),
      });
      isRunning = false;
      if (isCancelled) return;
      yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
      if (token) yield put(app.setTokenAndUser({ token }));
    }),
  );
}
