import { call, takeEvery } from 'redux-saga/effects';
import { RNCoreSpotlight } from '@/core/native/RNCoreSpotlight';
import * as app from '@/core/store/appActions';
import { guarded } from '@/core/store/guarded';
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
  console.log(`[CorkelSaga][archiveCorkel] Archiving corkel ${id}...`);
  yield call(requests.archiveCorkel, id);
}

function* unarchiveCorkel({ payload: { id } }: ReturnType<typeof app.unarchiveCorkel>) {
  console.log(`[CorkelSaga][unarchiveCorkel] Unarchiving corkel ${id}...`);
  yield call(requests.unarchiveCorkel, id);
}
