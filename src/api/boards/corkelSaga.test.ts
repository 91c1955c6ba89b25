import { RNCoreSpotlight } from '@/core/native/RNCoreSpotlight';
import { Refusal } from '@/core/refusal';
import { showMessage } from '@/core/requests/alerts';
import * as app from '@/core/store/appActions';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { bindStore } from '@/core/store/store';
import * as requests from './boardRequests';
import { watchCorkelSaga } from './corkelSaga';

jest.mock('@/core/requests/alerts');
jest.mock('./boardRequests');

beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue();
});

it('shows an alert when a board could not be archived, and continues with the next one', async () => {
  const refusal = new Refusal('Not yours.');
  const archive = jest.mocked(requests.archiveCorkel).mockRejectedValueOnce(refusal);
  archive.mockResolvedValue();
  const unarchive = jest.mocked(requests.unarchiveCorkel).mockResolvedValue();
  const store = createTestStore(watchCorkelSaga);
  bindStore(store);
  const { dispatch } = store;

  dispatch(app.archiveCorkel({ id: 1 }));
  await new Promise(process.nextTick);
  dispatch(app.archiveCorkel({ id: 2 }));
  dispatch(app.unarchiveCorkel({ id: 1 }));

  expect(archive.mock.calls).toEqual([[1], [2]]);
  expect(unarchive.mock.calls).toEqual([[1]]);
  expect(jest.mocked(showMessage).mock.calls).toEqual([[refusal]]);
});

it("adds the listed boards to the device's search, and removes them when the lists are cleared", () => {
  const index = jest.spyOn(RNCoreSpotlight, 'indexAllCorkels').mockReturnValue();
  const clear = jest.spyOn(RNCoreSpotlight, 'deleteAllIndexes').mockReturnValue(undefined);
  const { dispatch } = createTestStore(watchCorkelSaga);

  dispatch(app.setCorkels({ corkels: { made: [{ id: 1 }] } }));
  expect(index).toHaveBeenCalledWith({ made: [{ id: 1 }] });
  expect(clear).not.toHaveBeenCalled();
  dispatch(app.clearCorkels());
  expect(clear).toHaveBeenCalledTimes(1);
});
