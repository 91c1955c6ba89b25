import { requireOptionalNativeModule } from 'expo-modules-core';
import { isIOS } from '@/platform/device';
import { openAppSettings } from '@/platform/links';

type OnProgress = (progress: number) => void;

type NativeUpload = {
  uri?: string | null;
  url: string;
  token: string;
  body: Record<string, unknown>;
  content: string;
  name: string;
  size: number;
};

type MultipartModule = {
  upload: (upload: NativeUpload, onEnd: (result: any) => void, onProgress?: OnProgress) => void;
  deleteAllTempFiles: () => void;
  percentage: (event: { progress: number }) => void;
  requestReview?: () => void;
  openSettingsMenu?: () => void;
};

// Uploads files that are too large to read in JavaScript. The repository doesn't contain this native module, so this is
// null unless an iOS build adds it.
const nativeModule = isIOS
  ? requireOptionalNativeModule<MultipartModule>('MultipartRequest')
  : null;

export const canUploadNatively = nativeModule !== null;

let reportProgress: OnProgress | undefined;

export const MultipartRequest: MultipartModule = nativeModule ?? {
  upload(_upload, _onEnd, onProgress) {
    if (onProgress) reportProgress = onProgress;
  },
  deleteAllTempFiles() {},
  percentage: ({ progress }) => reportProgress?.(progress),
  ...(isIOS && {
    requestReview: async () => (await import('expo-store-review')).requestReview(),
    openSettingsMenu: openAppSettings,
  }),
};
