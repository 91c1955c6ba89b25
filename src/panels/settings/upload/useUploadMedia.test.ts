import { act } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import * as uploads from '@/attachments/upload';
import { useUploadMedia } from './useUploadMedia';

it('gives up an upload, and says nothing of it, when the board is left', async () => {
  let end!: (result: { type: 'canceled' }) => void;
  const job = {
    start: () => new Promise((resolve) => (end = resolve)),
    cancel: async () => end({ type: 'canceled' }),
  };
  jest.spyOn(uploads, 'upload').mockReturnValue(job as never);
  const showAlert = jest.fn();
  const { result, unmount } = renderForUser(
    () => useUploadMedia({ uploadLimit: 0, showAlert }),
    {},
  );
  const picture = { uri: 'file:///etna.png', width: 1, height: 1 };
  const file = { fileName: 'etna.png', fileSize: 9, mimeType: 'image/png' };
  const uploaded = result.current.uploadMedia({ ...picture, ...file });
  await act(async () => {});

  unmount();
  expect(await uploaded).toBeUndefined();
  expect(showAlert).not.toHaveBeenCalled();
});
