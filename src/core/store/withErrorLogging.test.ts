import { runSaga, stdChannel } from 'redux-saga';
import { takeEvery } from 'redux-saga/effects';
import { withErrorLogging } from './withErrorLogging';

it('keeps a watcher running when its worker fails', () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const worker = jest.fn(() => {
    throw new Error('refused');
  });
  const channel = stdChannel();
  runSaga({ channel }, function* () {
    yield takeEvery('ARCHIVE', withErrorLogging(worker));
  });

  channel.put({ type: 'ARCHIVE', id: 1 });
  channel.put({ type: 'ARCHIVE', id: 2 });
  expect(worker.mock.calls).toEqual([[{ type: 'ARCHIVE', id: 1 }], [{ type: 'ARCHIVE', id: 2 }]]);
  expect(warn).toHaveBeenCalledTimes(2);
});
