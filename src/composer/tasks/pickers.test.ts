import * as picker from 'expo-image-picker';
import { localFiles } from '@/platform/localFiles';
import * as actions from '../store/actions';
import { onNewDevice, startComposer } from './startComposer';

jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: jest.fn(() => new Promise(() => {})),
  getPendingResultAsync: jest.fn(async () => null),
}));

jest.mock('@/attachments/upload', () => ({
  getFileMetadata: async (uri: string) => ({ uri, name: 'lava.jpg', size: 9, type: 'image/jpeg' }),
  upload: () => ({ addEventListener() {}, cancel() {}, start: () => new Promise(() => {}) }),
}));

const passing = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

onNewDevice();

const photo = {
  uri: 'file:///lava.jpg',
  fileName: 'lava.jpg',
  fileSize: 9,
  mimeType: 'image/jpeg',
};

it.each([
  [
    'in order',
    () =>
      jest.mocked(picker.getPendingResultAsync).mockResolvedValueOnce({
        canceled: false,
        assets: [{ ...photo, width: 1, height: 1 }],
      }),
  ],
  ['at once', () => jest.spyOn(localFiles, 'findCapture').mockResolvedValueOnce(photo.uri)],
])(
  'brings a photo to its post when Android had stopped the app %s for the camera',
  async (_, giveBack) => {
    const stopped = startComposer();
    await passing(0);
    for (const cid of ['a', 'b', 'c']) stopped.dispatch(actions.beginEditingPost({ cid }));
    stopped.dispatch(actions.resumeEditingPost('b'));
    stopped.dispatch(actions.showMediaPickerCamera({ mediaTypes: 'images' }));
    stopped.dispatch(actions.storeCurrentPosts());
    await passing(0);

    giveBack();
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
  },
);
