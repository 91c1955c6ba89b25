import * as permissions from '@/platform/permissions';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertOptions } from '@/ui/dialogs/BaseDialog';
import { requestReadWriteExternalStoragePermission } from './storagePermission';

jest.mock('@/platform/permissions', () => ({
  __esModule: true,
  androidApiLevel: 0,
  requestPermissions: jest.fn(),
}));
jest.mock('@/ui/dialogs/AlertDialogContainer', () => ({
  __esModule: true,
  default: { showAlert: jest.fn() },
}));

const device = permissions as { androidApiLevel: number };
const request = jest.mocked(permissions.requestPermissions);
const showAlert = jest.mocked(AlertModule.showAlert);

beforeEach(() => jest.clearAllMocks());

it('does not ask for permission on Android versions that no longer need it', async () => {
  device.androidApiLevel = 33;
  await expect(requestReadWriteExternalStoragePermission()).resolves.toBe(true);
  expect(request).not.toHaveBeenCalled();
});

it('asks for both permissions at once on older Android versions', async () => {
  device.androidApiLevel = 32;
  request.mockResolvedValue(true);
  await expect(requestReadWriteExternalStoragePermission()).resolves.toBe(true);
  expect(request.mock.calls).toEqual([
    [['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE']],
  ]);
  expect(showAlert).not.toHaveBeenCalled();
});

it.each<[string, (alert: AlertOptions) => void]>([
  ['the button', ({ buttons }) => buttons[0]?.onPress?.({} as never)],
  ['a tap outside it', ({ onDismiss }) => onDismiss?.()],
])('explains what is missing, and resolves when the alert is closed by %s', async (_, close) => {
  device.androidApiLevel = 32;
  request.mockResolvedValue(false);
  const onResolve = jest.fn();
  const resolved = requestReadWriteExternalStoragePermission().then(onResolve);
  await new Promise(setImmediate);
  expect(onResolve).not.toHaveBeenCalled();
  close(showAlert.mock.calls[0]![0]);
  await resolved;
  expect(onResolve).toHaveBeenCalledWith(false);
});
