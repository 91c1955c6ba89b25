import { downloadFile } from '@/platform/downloads';
import { SendIntentAndroid } from './native/SendIntentAndroid';
import { ShareManager } from './ShareManager';

jest.mock('@/platform/downloads', () => ({
  downloadFile: jest.fn(async (_address: string, name: string) => `/downloads/${name}`),
}));

it('uses the file name from the URL when the host refuses the HEAD request', async () => {
  const sendImage = jest.spyOn(SendIntentAndroid, 'sendImage').mockResolvedValue();
  const refusal = new Response('Forbidden', {
    status: 403,
    headers: { 'Content-Type': 'text/plain' },
  });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(refusal);

  await ShareManager.download('https://files.test/trip.jpg?signature=1');
  expect(jest.mocked(downloadFile).mock.lastCall?.[1]).toBe('trip.jpg');
  expect(sendImage).toHaveBeenCalledWith({ localPath: '/downloads/trip.jpg' });
});
