import { renderHook } from '@testing-library/react-native';
import * as picker from 'expo-image-picker';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { useCustomUpload } from './useCustomUpload';

jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
}));
jest.mock('@/i18n/IntlProvider', () => ({
  useTranslation: () => ({ __: (text: string) => text }),
}));

const picture = { uri: 'file:///lava.jpg' };
const url = 'https://corkel.test/lava.jpg';

type Scenario = { granted?: boolean; assets?: null; upload?: () => Promise<string | undefined> };

it.each<[string, Scenario, string[]]>([
  ['a refused permission', { granted: false }, ['alert']],
  ['leaving the camera without a picture', { assets: null }, []],
  ['a failed upload', { upload: () => Promise.reject(new Error()) }, ['start', 'fail']],
  ['a cancelled upload', { upload: async () => undefined }, ['start']],
  ['a successful upload', {}, ['start', url]],
])('calls only the callbacks that fit the outcome: %s', async (_, scenario, expected) => {
  const { granted = true, assets = [picture], upload = async () => url } = scenario;
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue({ granted } as never);
  jest.mocked(picker.launchCameraAsync).mockResolvedValue({ assets } as never);
  const calls: string[] = [];
  jest.spyOn(AlertModule, 'showAlert').mockImplementation(() => {
    calls.push('alert');
    return { hideAlert() {} };
  });

  const { result } = renderHook(() =>
    useCustomUpload({
      onUploadMedia: upload,
      onStartUploadMedia: () => calls.push('start'),
      onCustomUploadSuccess: (address) => calls.push(address),
      onCustomUploadFail: () => calls.push('fail'),
    }),
  );
  await result.current.cameraUpload();
  expect(calls).toEqual(expected);
});
