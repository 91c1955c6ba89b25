import { showSystemAlert } from '@/platform/systemAlert';
import { checkIfUploadExceedsMaxQuota } from './uploadLimit';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const megabyte = 1024 * 1024;
const withQuota = (megabytes: number) => ({
  quota: { advertized_max_upload_megabytes: megabytes },
});

beforeEach(() => {
  jest
    .mocked(showSystemAlert)
    .mockReset()
    .mockImplementation((title, message, buttons, options) => options?.onDismiss?.());
});

it.each([
  ['the board’s', { upload_limit: 100 * megabyte }, withQuota(50), 100],
  ['the user’s', { upload_limit: 10 * megabyte }, withQuota(50), 50],
  ['a guest’s', { upload_limit: 10 * megabyte }, null, 25],
  ['the default', {}, null, 250],
])('applies %s limit and shows it in the alert', async (_, board, user, limit) => {
  const tooLarge = (limit + 1) * megabyte;
  await expect(checkIfUploadExceedsMaxQuota(tooLarge - 1, board, user)).resolves.toBe(false);
  expect(showSystemAlert).not.toHaveBeenCalled();

  await expect(checkIfUploadExceedsMaxQuota(tooLarge, board, user)).resolves.toBe(true);
  expect(jest.mocked(showSystemAlert).mock.lastCall![1]).toBe(
    `This corkel has a file size limit of ${limit}MB. The file you are trying to upload is ${limit + 1}MB in size.`,
  );
});
