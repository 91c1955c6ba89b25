import { act } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import { clearToken } from '@/core/store/appActions';
import { startTask } from '@/core/store/startTask';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import type { SharedItem } from './sharedItems';
import { useUpload } from './useUpload';

type Upload = { report: (progress: number) => void; end: (result: object) => void };

/** Those under way, by the file's address. */
const mockUploads = new Map<string, Upload>();

jest.mock('@/attachments/upload', () => ({ getFileMetadata: async (uri: string) => ({ uri }) }));
jest.mock('@/attachments/uploader/BaseUploadJob', () => ({
  BaseUploadJob: function (_: unknown, { uri }: { uri: string }) {
    const upload = {} as Upload;
    const ended = new Promise((resolve) => (upload.end = resolve));
    mockUploads.set(uri, upload);
    return {
      addEventListener: (_: string, report: Upload['report']) => (upload.report = report),
      cancel: () => upload.end({ type: 'canceled' }),
      start: () => ended,
    };
  },
}));

const file = (uri: string): SharedItem => ({ type: 'upload', uri, name: uri, size: 9 });
const text: SharedItem = { type: 'text', body: 'Buy milk', size: 0 };
const [film, picture] = [file('film'), file('picture')];
const [board, otherBoard] = [{ id: 1 }, { id: 2 }];
const stored = { type: 'success', uploadedUrl: 'https://storage.test/file' };

const settled = () => act(async () => void (await new Promise(setImmediate)));

async function startSharing() {
  mockUploads.clear();
  const { result, sent } = renderForUser(() => useUpload('token'), {
    'POST /api/5/wishes': {},
  });
  const store = startTask(function* () {});
  bindStore(store as unknown as AppStore);
  const outcomes: string[] = [];
  return {
    sent,
    store,
    outcomes,
    percent: () => result.current.totalProgress,
    async share(items: SharedItem[], { id }: { id: number }) {
      const tell = (outcome: string) => () => void outcomes.push(outcome);
      act(() => {
        result.current.startUploading(items, { id }).then(tell('done'), tell('failed'));
      });
      await settled();
    },
    async upload(uri: string, step: (upload: Upload) => void) {
      act(() => step(mockUploads.get(uri)!));
      await settled();
    },
  };
}

it('tells how much of all items has arrived, and makes the whole of it only at the end', async () => {
  const { share, upload, percent, outcomes } = await startSharing();
  expect(percent()).toBe(0);
  await share([film, picture, text], board);
  await upload('film', ({ report }) => report(0.5));
  await upload('picture', ({ report }) => report(1));
  expect(percent()).toBe(50);
  await upload('film', ({ end }) => end(stored));
  await upload('picture', ({ end }) => end(stored));
  expect([percent(), outcomes]).toEqual([100, ['done']]);
});

it('sends a board what it lacks after a failure, and another board everything', async () => {
  const { share, upload, sent, outcomes } = await startSharing();
  await share([film, picture, text], board);
  await upload('film', ({ end }) => end({ type: 'paused' }));
  expect(outcomes).toEqual(['failed']);

  // The picture is still on its way, and the text has arrived.
  const firstPicture = mockUploads.get('picture')!;
  await share([film, picture, text], board);
  expect(mockUploads.get('picture')).toBe(firstPicture);
  await upload('film', ({ end }) => end(stored));
  await upload('picture', ({ end }) => end(stored));
  expect([outcomes, sent.length]).toEqual([['failed', 'done'], 3]);

  await share([text], otherBoard);
  expect(sent).toHaveLength(4);
});

it('makes no post of a file whose sender has signed out', async () => {
  const { share, store, sent } = await startSharing();
  await share([film], board);
  act(() => void store.dispatch(clearToken()));
  await settled();
  expect(sent).toEqual([]);
});
