import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { aLink, aPreview } from '@/surface/attachments/links.testing';
import { SettingsNotifications } from '../settingsAlerts';
import { useCustomPicture } from './useCustomPicture';

const wait = (milliseconds: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, milliseconds)));

const description = (url: string, preview_image = aPreview({ url })) => ({
  data: { attributes: aLink({ url, preview_image }) },
});
const delayed = (milliseconds: number, response: object) =>
  new Promise((resolve) => setTimeout(() => resolve(response), milliseconds));

const etna = 'https://pictures.test/etna.jpg';
const lake = 'https://pictures.test/lake.jpg';
const page = 'https://pictures.test/page';

let name = 0;
function choosePictures(responses: Record<string, unknown>) {
  const onChoose = jest.fn();
  const show = jest.spyOn(SettingsNotifications, 'show').mockReturnValue();
  show.mockClear();
  name += 1;
  const { result } = renderHookForUser(
    () =>
      useCustomPicture({
        name: String(name),
        uploadMedia: async () => undefined,
        cancelUploadMedia() {},
        onChoose,
      }),
    Object.fromEntries(
      Object.entries(responses).map(([url, response]) => [`GET /api/7/links?url=${url}`, response]),
    ),
  );
  return {
    result,
    choose: (url: string) => act(() => void result.current.chooseUrl(url)),
    chosen: () => onChoose.mock.calls.map(([{ url }]) => url),
    failures: () => show.mock.calls.length,
  };
}

it('uses the picture that was chosen last, whichever response arrives first', async () => {
  const { choose, chosen, result } = choosePictures({
    [etna]: delayed(50, description(etna)),
    [lake]: description(lake),
  });
  choose(etna);
  choose(lake);
  await wait(100);
  expect(chosen()).toEqual([lake]);
  expect(result.current.isCustomMediaUploading).toBe(false);
});

it('ignores a picture that was cancelled while it was loading', async () => {
  const { choose, chosen, failures, result } = choosePictures({ [etna]: delayed(50, {}) });
  choose(etna);
  expect(result.current.isCustomMediaUploading).toBe(true);
  act(() => result.current.cancel());
  await wait(100);
  expect([chosen(), failures()]).toEqual([[], 0]);
});

it('shows an error when a URL has no picture', async () => {
  const { choose, chosen, failures } = choosePictures({
    [page]: { data: { attributes: aLink({ url: page, preview_image: null }) } },
  });
  choose(page);
  await wait(50);
  expect([chosen(), failures()]).toEqual([[], 1]);
});
