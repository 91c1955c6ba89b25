import { act } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import { aLink, aPreview } from '@/surface/attachments/fixtures';
import { SettingsNotifications } from '../messages';
import { useCustomPicture } from './useCustomPicture';

const pass = (milliseconds: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, milliseconds)));

const description = (url: string, preview_image = aPreview({ url })) => ({
  data: { attributes: aLink({ url, preview_image }) },
});
const after = (milliseconds: number, answer: object) =>
  new Promise((resolve) => setTimeout(() => resolve(answer), milliseconds));

const etna = 'https://pictures.test/etna.jpg';
const lake = 'https://pictures.test/lake.jpg';
const page = 'https://pictures.test/page';

let name = 0;
function choosePictures(answers: Record<string, unknown>) {
  const onChoose = jest.fn();
  const show = jest.spyOn(SettingsNotifications, 'show').mockReturnValue();
  show.mockClear();
  name += 1;
  const { result } = renderForUser(
    () =>
      useCustomPicture({
        name: String(name),
        uploadMedia: async () => undefined,
        cancelUploadMedia() {},
        onChoose,
      }),
    Object.fromEntries(
      Object.entries(answers).map(([url, answer]) => [`GET /api/7/links?url=${url}`, answer]),
    ),
  );
  return {
    result,
    choose: (url: string) => act(() => void result.current.chooseUrl(url)),
    chosen: () => onChoose.mock.calls.map(([{ url }]) => url),
    failures: () => show.mock.calls.length,
  };
}

it('takes the picture that was chosen last, whichever is described first', async () => {
  const { choose, chosen, result } = choosePictures({
    [etna]: after(50, description(etna)),
    [lake]: description(lake),
  });
  choose(etna);
  choose(lake);
  await pass(100);
  expect(chosen()).toEqual([lake]);
  expect(result.current.isCustomMediaUploading).toBe(false);
});

it('forgets a picture when something else is chosen meanwhile', async () => {
  const { choose, chosen, failures, result } = choosePictures({ [etna]: after(50, {}) });
  choose(etna);
  expect(result.current.isCustomMediaUploading).toBe(true);
  act(() => result.current.cancel());
  await pass(100);
  expect([chosen(), failures()]).toEqual([[], 0]);
});

it('says so when an address has no picture', async () => {
  const { choose, chosen, failures } = choosePictures({
    [page]: { data: { attributes: aLink({ url: page, preview_image: null }) } },
  });
  choose(page);
  await pass(50);
  expect([chosen(), failures()]).toEqual([[], 1]);
});
