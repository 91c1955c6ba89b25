import { uploadFile } from '@/attachments/uploadFile';
import { createTestStore } from '@/core/store/createTestStore.testing';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import { showSystemAlert } from '@/platform/systemAlert';
import { PageUpload } from './PageUpload';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));
jest.mock('@/attachments/uploadFile', () => ({ uploadFile: jest.fn() }));
jest.mock('@/attachments/pickDocument', () => ({
  pickDocument: async () => ({ uri: 'content://cloud/film', size: 300 * 1024 * 1024 }),
}));

it('rejects a file above the board’s limit before reading it from the cloud', async () => {
  bindStore(createTestStore(function* () {}) as unknown as AppStore);
  jest.mocked(showSystemAlert).mockImplementation((_title, _message, [dismiss] = []) => {
    dismiss?.onPress?.();
  });
  const boardStore = { state: { corkel: { upload_limit: 0 } }, set: jest.fn() };
  const upload = new PageUpload({
    boardStore: boardStore as never,
    dismissKeyboard() {},
    addPost() {},
  });
  await upload.showDocumentPicker();
  expect(showSystemAlert).toHaveBeenCalledTimes(1);
  expect(uploadFile).not.toHaveBeenCalled();
});
