import sharp from 'sharp';
import { getSearchURL, mapTypes } from '@/composer/tools/map/staticMap';
import { startTestService } from './startTestService.testing';

const { fetchJson, send } = startTestService();

it.each(mapTypes)('returns a map image of the requested size: $title', async ({ type }) => {
  const { host, pathname, search } = new URL(getSearchURL('1.5,-2', 640, 480, type, true));
  const reply = await send(pathname + search, { host });
  const picture = Buffer.from(await reply.arrayBuffer());
  expect(await sharp(picture).metadata()).toMatchObject({ width: 1280, height: 960 });
});

const places = (query: string) => fetchJson(`/maps/api/place/${query}`, { host: 'maps.test' });

it('finds places by name or nearby, and returns their coordinates', async () => {
  const { predictions } = await places('autocomplete/json?input=harb');
  expect(predictions).toEqual([
    { place_id: 'harbour', description: 'Old Harbour, Quay Street 1, Riverside' },
  ]);
  const { result } = await places('details/json?place_id=harbour');
  const { lat, lng } = result.geometry.location;
  const { results } = await places(`nearbysearch/json?location=${lat},${lng}&radius=200`);
  expect(results.map(({ name }: { name: string }) => name)).toEqual([
    'Old Harbour',
    'Town Library',
  ]);
  expect(await places('autocomplete/json?input=xyzzy')).toEqual({
    status: 'ZERO_RESULTS',
    predictions: [],
  });
});
