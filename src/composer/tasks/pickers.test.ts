import * as picker from 'expo-image-picker';
import * as actions from '../store/actions';
import { onNewDevice, startComposer } from './startComposer';

jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: jest.fn(() => new Promise(() => {})),
  getPendingResultAsync: jest.fn(async () => null),
}));

jest.mock('@/attachments/upload', () => ({
  upload: () => ({ addEventListener() {}, cancel() {}, start: () => new Promise(() => {}) }),
}));

const passing = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

onNewDevice();

it('brings a photo to its post when Android had stopped the app for the camera', async () => {
  const stopped = startComposer();
  await passing(0);
  for (const cid of ['a', 'b', 'c']) stopped.dispatch(actions.beginEditingPost({ cid }));
  stopped.dispatch(actions.resumeEditingPost('b'));
  stopped.dispatch(actions.showMediaPickerCamera({ mediaTypes: 'images' }));
  stopped.dispatch(actions.storeCurrentPosts());
  await passing(0);

  const photo = {
    uri: 'file:///lava.jpg',
    fileName: 'lava.jpg',
    fileSize: 9,
    mimeType: 'image/jpeg',
  };
  jest.mocked(picker.getPendingResultAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ ...photo, width: 1, height: 1 }],
  });
  const { getState } = startComposer();
  await passing(0);
  const files = Object.values(getState().posts).map(({ original, pageCid, file }) => [
    pageCid ?? original.cid,
    file?.name,
  ]);
  expect(files).toEqual([
    ['a', undefined],
    ['b', 'lava.jpg'],
    ['c', undefined],
  ]);
});
