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

type Happened = { granted?: boolean; assets?: null; upload?: () => Promise<string | undefined> };

it.each<[string, Happened, string[]]>([
  ['no permission', { granted: false }, ['alert']],
  ['no picture', { assets: null }, []],
  ['a failed upload', { upload: () => Promise.reject(new Error()) }, ['start', 'fail']],
  ['an upload given up', { upload: async () => undefined }, ['start']],
  ['an uploaded picture', {}, ['start', url]],
])('tells a screen of %s', async (_, happened, expected) => {
  const { granted = true, assets = [picture], upload = async () => url } = happened;
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue({ granted } as never);
  jest.mocked(picker.launchCameraAsync).mockResolvedValue({ assets } as never);
  const told: string[] = [];
  jest.spyOn(AlertModule, 'showAlert').mockImplementation(() => {
    told.push('alert');
    return { hideAlert() {} };
  });

  const { result } = renderHook(() =>
    useCustomUpload({
      onUploadMedia: upload,
      onStartUploadMedia: () => told.push('start'),
      onCustomUploadSuccess: (address) => told.push(address),
      onCustomUploadFail: () => told.push('fail'),
    }),
  );
  await result.current.cameraUpload();
  expect(told).toEqual(expected);
});
