import { call, put, race, take, takeEvery } from 'redux-saga/effects';
import * as app from '@/core/store/appActions';
import { guarded } from '@/core/store/guarded';
import { changesOfPerson } from '@/core/store/smallSlices';
import { screenLeft } from '@/core/whileHere';

/** All that a sign-in screen can ask for. Whichever was asked for last counts. */
const questions: string[] = [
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
 * Runs `worker` for each action of a type, until it is done or the person has left the screen, asks for something else
 * or is another one. The screen shows meanwhile that it waits. A token that the worker returns signs somebody in.
 *
 * The worker may be ended wherever it yields, so it calls the screen back with `call` alone.
 */
export function* takeAsked<Action extends { type: string }>(
  type: Action['type'],
  worker: Worker<Action>,
) {
  // Whoever presses again waits for the account that is being made: a second request for it would be refused.
  const isOnceAtATime = type === app.SIGN_UP_USER;
  const ends = [...questions, ...changesOfPerson].filter((end) => !isOnceAtATime || end !== type);
  let isRunning = false;

  yield takeEvery(
    type,
    guarded(function* (action: Action) {
      yield put(app.setLoginProcess({ logInProcess: 'ONGOING' }));
      if (isOnceAtATime && isRunning) return;
      isRunning = true;
      const { token, isOver } = yield race({
        token: call(worker, action),
        isLeft: call(screenLeft),
        isOver: take(ends),
      });
      isRunning = false;
      if (isOver) return;
      yield put(app.setLoginProcess({ logInProcess: 'NONE' }));
      if (token) yield put(app.setTokenAndUser({ token }));
    }),
  );
}
