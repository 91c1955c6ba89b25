import { spawn } from 'redux-saga/effects';
import { watchUserSaga } from '@/auth/userSaga';
import { servicesSaga } from './servicesSaga';

/** Starts every background task once. One that fails does not end the others. */
export function* rootSaga() {
  yield spawn(watchUserSaga);
  yield spawn(servicesSaga);
}
