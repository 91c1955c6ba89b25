import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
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
  return {
    showAlert,
    ...renderHookForUser(() => useUploadMedia({ uploadLimit: 0, showAlert }), {}),
  };
}

it('shows why the service refuses a picture', async () => {
  const start = () => Promise.reject(new Refusal('Your storage is full.'));
  const { result, showAlert } = openUploads({ start, cancel() {} });
  expect(await result.current.uploadMedia(picture)).toBeUndefined();
  expect(showAlert.mock.calls).toMatchObject([[{ message: 'Your storage is full.' }]]);
});

it('cancels the upload without an alert when the user leaves the board', async () => {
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
