import { call, takeEvery } from 'redux-saga/effects';
import { RNCoreSpotlight } from '@/core/native/RNCoreSpotlight';
import { showMessage } from '@/core/requests/alerts';
import * as app from '@/core/store/appActions';
import { guarded } from '@/core/store/guarded';
import { whileSamePerson } from '@/core/whileHere';
import * as requests from './boardRequests';

/** Keeps the device's search in step with the board lists, and tells the service what was archived. */
export function* watchCorkelSaga() {
  yield takeEvery(app.CLEAR_CORKELS, guarded(RNCoreSpotlight.deleteAllIndexes));
  yield takeEvery(app.SET_CORKELS, guarded(indexCorkels));
  yield takeEvery(app.ARCHIVE_CORKEL, guarded(archiveCorkel));
  yield takeEvery(app.UNARCHIVE_CORKEL, guarded(unarchiveCorkel));
}

function indexCorkels({ payload }: ReturnType<typeof app.setCorkels>) {
  RNCoreSpotlight.indexAllCorkels(payload.corkels);
}

function* archiveCorkel({ payload: { id } }: ReturnType<typeof app.archiveCorkel>) {
  yield call(tellRefusal, requests.archiveCorkel(id));
}

function* unarchiveCorkel({ payload: { id } }: ReturnType<typeof app.unarchiveCorkel>) {
  yield call(tellRefusal, requests.unarchiveCorkel(id));
}

/** The board's screen has closed by then: whoever archived it learns here that it is still in the lists. */
const tellRefusal = (change: Promise<void>) => whileSamePerson(change).catch(showMessage);
