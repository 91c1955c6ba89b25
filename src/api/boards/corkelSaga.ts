import { call, takeEvery } from 'redux-saga/effects';
import { RNCoreSpotlight } from '@/core/native/RNCoreSpotlight';
import { showMessage } from '@/core/requests/alerts';
import * as app from '@/core/store/appActions';
import { withErrorLogging } from '@/core/store/withErrorLogging';
import { whileSameUser } from '@/core/whileSameScreen';
import * as requests from './boardRequests';

/** Archives and unarchives boards, and updates the device's search index when the board lists change. */
export function* watchCorkelSaga() {
  yield takeEvery(app.CLEAR_CORKELS, withErrorLogging(RNCoreSpotlight.deleteAllIndexes));
  yield takeEvery(app.SET_CORKELS, withErrorLogging(indexCorkels));
  yield takeEvery(app.ARCHIVE_CORKEL, withErrorLogging(archiveCorkel));
  yield takeEvery(app.UNARCHIVE_CORKEL, withErrorLogging(unarchiveCorkel));
}

function indexCorkels({ payload }: ReturnType<typeof app.setCorkels>) {
  RNCoreSpotlight.indexAllCorkels(payload.corkels);
}

function* archiveCorkel({ payload: { id } }: ReturnType<typeof app.archiveCorkel>) {
  yield call(alertOnFailure, requests.archiveCorkel(id));
}

function* unarchiveCorkel({ payload: { id } }: ReturnType<typeof app.unarchiveCorkel>) {
  yield call(alertOnFailure, requests.unarchiveCorkel(id));
}

/** Shows errors in an alert, because the board's screen has closed by the time the service responds. */
const alertOnFailure = (change: Promise<void>) => whileSameUser(change).catch(showMessage);
