import { act } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import * as uploads from '@/attachments/upload';
import { Refusal } from '@/core/refusal';
import { useUploadMedia } from './useUploadMedia';

const picture = {
  uri: 'file:///etna.png',
  width: 1,
  height: 1,
  fileName: 'etna.png',
  fileSize: 9,
  mimeType: 'image/png',
};

function openUploads(job: object) {
  jest.spyOn(uploads, 'upload').mockReturnValue(job as never);
  const showAlert = jest.fn();
  return { showAlert, ...renderForUser(() => useUploadMedia({ uploadLimit: 0, showAlert }), {}) };
}

it('tells why the service takes no picture', async () => {
  const start = () => Promise.reject(new Refusal('Your storage is full.'));
  const { result, showAlert } = openUploads({ start, cancel() {} });
  expect(await result.current.uploadMedia(picture)).toBeUndefined();
  expect(showAlert.mock.calls).toMatchObject([[{ message: 'Your storage is full.' }]]);
});

it('gives up an upload, and says nothing of it, when the board is left', async () => {
  let end!: (result: { type: 'canceled' }) => void;
  const job = {
    start: () => new Promise((resolve) => (end = resolve)),
    cancel: async () => end({ type: 'canceled' }),
  };
  const { result, unmount, showAlert } = openUploads(job);
  const uploaded = result.current.uploadMedia(picture);
  await act(async () => {});

  unmount();
  expect(await uploaded).toBeUndefined();
  expect(showAlert).not.toHaveBeenCalled();
});
