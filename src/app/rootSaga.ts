import { spawn } from 'redux-saga/effects';
import { watchCorkelSaga } from '@/api/boards/corkelSaga';
import { watchScreensSaga } from '@/api/boards/screensSaga';
import { watchAuthServicesSaga } from '@/auth/tasks/authServicesSaga';
import { watchPasswordSaga } from '@/auth/tasks/passwordSaga';
import { watchUserSaga } from '@/auth/tasks/userSaga';
import { watchUpdateSaga } from '@/core/versionCheck';
import { watchShareSaga } from '@/shareExtension/shareSaga';
import { servicesSaga } from './servicesSaga';

/** Uses `spawn` so that the other sagas continue if one fails. */
export function* rootSaga() {
  yield spawn(watchUserSaga);
  yield spawn(watchShareSaga);
  yield spawn(watchCorkelSaga);
  yield spawn(watchUpdateSaga);
  yield spawn(watchScreensSaga);
  yield spawn(servicesSaga);
  yield spawn(watchPasswordSaga);
  yield spawn(watchAuthServicesSaga);
}
