import * as permissions from '@/platform/permissions';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertOptions } from '@/ui/dialogs/BaseDialog';
import { requestReadWriteExternalStoragePermission } from './storagePermission';

jest.mock('@/platform/permissions', () => ({
  __esModule: true,
  androidLevel: 0,
  requestPermissions: jest.fn(),
}));
jest.mock('@/ui/dialogs/AlertDialogContainer', () => ({
  __esModule: true,
  default: { showAlert: jest.fn() },
}));

const device = permissions as { androidLevel: number };
const request = jest.mocked(permissions.requestPermissions);
const showAlert = jest.mocked(AlertModule.showAlert);

beforeEach(() => jest.clearAllMocks());

it('asks nobody where the system no longer needs it', async () => {
  device.androidLevel = 33;
  await expect(requestReadWriteExternalStoragePermission()).resolves.toBe(true);
  expect(request).not.toHaveBeenCalled();
});

it('asks once for both on an older system', async () => {
  device.androidLevel = 32;
  request.mockResolvedValue(true);
  await expect(requestReadWriteExternalStoragePermission()).resolves.toBe(true);
  expect(request.mock.calls).toEqual([
    [['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE']],
  ]);
  expect(showAlert).not.toHaveBeenCalled();
});

it.each<[string, (alert: AlertOptions) => void]>([
  ['the button', ({ buttons }) => buttons[0]?.onPress?.({} as never)],
  ['a tap beside the alert', ({ onDismiss }) => onDismiss?.()],
])('tells what is missing, and answers after %s', async (_, close) => {
  device.androidLevel = 32;
  request.mockResolvedValue(false);
  const onAnswer = jest.fn();
  const answer = requestReadWriteExternalStoragePermission().then(onAnswer);
  await new Promise(setImmediate);
  expect(onAnswer).not.toHaveBeenCalled();
  close(showAlert.mock.calls[0]![0]);
  await answer;
  expect(onAnswer).toHaveBeenCalledWith(false);
});
