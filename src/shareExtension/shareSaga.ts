/*
 * Loads the user's boards into the store on each FETCH_WALLS action and picks the first one.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import type { ResponseOrError } from '@/api/replies/fetchJsonOrError';
import { WallApi } from '@/api/boards/WallApi';
import type { BoardRecord } from '@/core/store/appSlice';
import { withErrorLogging } from '@/core/store/withErrorLogging';
import { setPickedWall, setWalls } from '@/core/store/smallSlices';

export function* watchShareSaga() {
  yield takeEvery('FETCH_WALLS', withErrorLogging(fetchWalls));
}

export function* fetchWalls() {
  const { response: walls }: ResponseOrError<BoardRecord[]> = yield call(WallApi.fetchWalls);
  // A failed request has no `response`, so the store keeps its boards and pick. An empty array is
  // truthy and goes on, which sets the pick to null.
  if (!walls) return;
  yield put(setWalls(walls));
  yield put(setPickedWall(walls[0] ?? null));
}
