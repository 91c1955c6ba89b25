/*
 * Tests the upload hook with a fake upload job, whose progress and end each test controls by hand.
 * `startSharing` renders the hook and returns helpers: `share` begins an attempt, `upload` moves
 * one file on, and `sent` and `outcomes` collect the requests and results. A file must have been
 * shared before `upload` can find its job.
 */
import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { clearToken } from '@/core/store/appActions';
import { createTestStore } from '@/core/store/createTestStore.testing';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import type { SharedItem } from './sharedItems';
import { useUpload } from './useUpload';

type Upload = { report: (progress: number) => void; end: (result: object) => void };

/** The running uploads, by the file's URI. */
const mockUploads = new Map<string, Upload>();

jest.mock('@/attachments/upload', () => ({ getFileMetadata: async (uri: string) => ({ uri }) }));
// Jest hoists this call above the other code and lets the factory use an outside variable only if
// its name starts with "mock".
jest.mock('@/attachments/uploader/BaseUploadJob', () => ({
  // A regular function, because an arrow function can't be called with `new`. The object it
  // returns takes the place of the new instance.
  BaseUploadJob: function (_: unknown, { uri }: { uri: string }) {
    const upload = {} as Upload;
    // The executor runs at once, so `end` is set before a test can call it.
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
const success = { type: 'success', uploadedUrl: 'https://storage.test/file' };

/**
 * `setImmediate` fires after the pending promise callbacks, so chains of several awaits can
 * finish. `act` applies the state updates they cause.
 */
const flushPromises = () => act(async () => void (await new Promise(setImmediate)));

async function startSharing() {
  mockUploads.clear();
  const { result, sent } = renderHookForUser(() => useUpload('token'), {
    'POST /api/5/wishes': {},
  });
  // The upload watches the global store for a change of user, so a store must be bound, though its
  // saga does nothing.
  const store = createTestStore(function* () {});
  bindStore(store as unknown as AppStore);
  const outcomes: string[] = [];
  return {
    sent,
    store,
    outcomes,
    percent: () => result.current.totalProgress,
    async share(items: SharedItem[], { id }: { id: number }) {
      // Both outcomes are recorded without awaiting the attempt, so `share` returns while files
      // are still uploading, and a failure isn't an unhandled rejection.
      const record = (outcome: string) => () => void outcomes.push(outcome);
      act(() => {
        result.current.startUploading(items, { id }).then(record('done'), record('failed'));
      });
      await flushPromises();
    },
    async upload(uri: string, step: (upload: Upload) => void) {
      act(() => step(mockUploads.get(uri)!));
      await flushPromises();
    },
  };
}

it('reports the progress of all items together, and reaches 100 percent only at the end', async () => {
  const { share, upload, percent, outcomes } = await startSharing();
  expect(percent()).toBe(0);
  await share([film, picture, text], board);
  await upload('film', ({ report }) => report(0.5));
  await upload('picture', ({ report }) => report(1));
  // (0.5 + 1 + 0) / 3 = 50 percent. The text counts as 0 although it has been sent, because it
  // reports no progress of its own.
  expect(percent()).toBe(50);
  await upload('film', ({ end }) => end(success));
  await upload('picture', ({ end }) => end(success));
  expect([percent(), outcomes]).toEqual([100, ['done']]);
});

it('after a failure, sends only the missing items to the same board, but all items to another one', async () => {
  const { share, upload, sent, outcomes } = await startSharing();
  await share([film, picture, text], board);
  // Any result other than "success" makes the attempt fail.
  await upload('film', ({ end }) => end({ type: 'paused' }));
  expect(outcomes).toEqual(['failed']);

  // The picture is still uploading, and the text has been posted.
  const firstPicture = mockUploads.get('picture')!;
  await share([film, picture, text], board);
  // A second job for the picture would have replaced this entry in the map.
  expect(mockUploads.get('picture')).toBe(firstPicture);
  await upload('film', ({ end }) => end(success));
  await upload('picture', ({ end }) => end(success));
  // The three requests are the text from the first attempt, then the film and the picture. The
  // text isn't sent again.
  expect([outcomes, sent.length]).toEqual([['failed', 'done'], 3]);

  await share([text], otherBoard);
  expect(sent).toHaveLength(4);
});

it('creates no post if the user signs out during the upload', async () => {
  const { share, store, sent } = await startSharing();
  await share([film], board);
  // The store's change makes the hook cancel the job, which ends as "canceled" and so never
  // reaches the request for the post.
  act(() => void store.dispatch(clearToken()));
  await flushPromises();
  expect(sent).toEqual([]);
});

it('after a failure, starts the failed file at 0 percent again', async () => {
  const { share, upload, percent } = await startSharing();
  await share([film], board);
  await upload('film', ({ report }) => report(1));
  await upload('film', ({ end }) => end({ type: 'paused' }));
  await share([film], board);
  // Without the reset after the failure, this would still be 100.
  expect(percent()).toBe(0);
});
