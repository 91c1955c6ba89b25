import { act, fireEvent, screen } from '@testing-library/react-native';
import * as exchanges from '@/core/connection/exchange';
import * as device from '@/platform/location';
import { renderBesidePost } from '../renderBesidePost';
import { setPostSubject } from '../store/actions';
import { LocationPropsSelector } from './LocationPropsSelector';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

type Request = { url: URL; answer: (reply: object) => Promise<void> };

let requests: Request[];
const asked = () => requests.map(({ url }) => url.pathname.split('/').at(-2));
const passing = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const search = async (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('Search a location'), text);
  await passing(200);
};
const prediction = (place_id: string) => ({ place_id, description: `${place_id}, Sicily` });
const details = (formatted_address: string) => ({
  result: { formatted_address, geometry: { location: { lat: 37.7, lng: 15 } } },
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  requests = [];
  jest.spyOn(exchanges, 'exchange').mockImplementation(
    (address) =>
      new Promise((resolve) =>
        requests.push({
          url: new URL(address),
          answer: (reply) => act(async () => resolve(reply as never)),
        }),
      ),
  );
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('finds a place by its name once somebody pauses, and names the post after it', async () => {
  const onSelectLocation = jest.fn();
  const { seenPost } = renderBesidePost(
    <LocationPropsSelector onSelectLocation={onSelectLocation} />,
    {
      subject: 'Paris',
      location_name: 'Paris',
      location_point: { latitude: 48, longitude: 2 },
    },
  );
  fireEvent.changeText(screen.getByPlaceholderText('Search a location'), 'et');
  await passing(199);
  expect(requests).toEqual([]);
  await search('etna');
  expect(requests[0]!.url.search).toMatch(
    /^\?input=etna&language=en&key=[^&]+&sessiontoken=.{21}$/,
  );

  await requests[0]!.answer({ predictions: [prediction('Etna')] });
  fireEvent.press(screen.getByText('Etna, Sicily'));
  expect(onSelectLocation).toHaveBeenCalled();
  const session = (index: number) => requests[index]!.url.searchParams.get('sessiontoken');
  expect(session(1)).toBe(session(0));
  await requests[1]!.answer(details('Mount Etna'));
  expect(seenPost()).toMatchObject({
    subject: 'Mount Etna',
    location_name: 'Mount Etna',
    location_point: { latitude: 37.7, longitude: 15 },
  });
});

it('keeps what somebody writes while the place is being looked up', async () => {
  const place = { location_name: 'Paris', location_point: { latitude: 48, longitude: 2 } };
  const { store, seenPost } = renderBesidePost(<LocationPropsSelector />, {
    subject: 'Paris',
    ...place,
  });
  await search('etna');
  await requests[0]!.answer({ predictions: [prediction('Etna')] });
  fireEvent.press(screen.getByText('Etna, Sicily'));
  act(() => void store.dispatch(setPostSubject('c1', 'Our trip')));
  await requests[1]!.answer(details('Mount Etna'));
  expect(seenPost()).toMatchObject({ subject: 'Our trip', location_name: 'Mount Etna' });

  fireEvent.press(screen.getByText('Etna, Sicily'));
  await requests[2]!.answer({ status: 'NOT_FOUND' });
  expect(seenPost()).toMatchObject({ location_name: 'Mount Etna' });
});

it('shows the last list until the answer to the latest search has come', async () => {
  renderBesidePost(<LocationPropsSelector />);
  await search('e');
  await requests[0]!.answer({ predictions: [prediction('Etna')] });
  await search('x');
  await search('xy');
  await requests[1]!.answer({ predictions: [prediction('Xanten')] });
  screen.getByText('Etna, Sicily');
  await requests[2]!.answer({ predictions: [] });
  screen.getByText('No results found');

  await search('xyz');
  await requests[3]!.answer({ status: 'REQUEST_DENIED' });
  screen.getByText('Location not available');
  await search('');
  expect(screen.queryByText('Location not available')).toBeNull();
  expect(requests).toHaveLength(4);
});

it('looks around the device while that is switched on', async () => {
  jest.spyOn(device, 'isLocationAllowed').mockResolvedValue(true);
  jest.spyOn(device, 'readPosition').mockResolvedValue({ latitude: 51.5, longitude: -0.12 });
  const { seenPost } = renderBesidePost(<LocationPropsSelector />);
  fireEvent.press(screen.getByLabelText('Current location'));
  await passing(0);
  await search('eye');
  fireEvent.press(screen.getByLabelText('Current location'));
  await passing(0);
  expect(asked()).toEqual(['nearbysearch', 'nearbysearch', 'autocomplete']);
  const [, around] = requests;
  expect(around!.url.search).toMatch(
    /^\?keyword=eye&language=en&rankBy=prominence&location=51.5%2C-0.12&radius=200&key=/,
  );
  expect(requests[0]!.url.searchParams.has('keyword')).toBe(false);

  fireEvent.press(screen.getByLabelText('Current location'));
  await passing(0);
  const eye = { place_id: 'eye', name: 'London Eye', geometry: { location: { lat: 51, lng: 0 } } };
  await requests[3]!.answer({ results: [eye] });
  fireEvent.press(screen.getByText('London Eye'));
  await passing(0);
  expect(seenPost()).toMatchObject({ location_name: 'London Eye' });
  expect(requests).toHaveLength(4);
});

it('asks only once whether it may know where the device is', async () => {
  const isLocationAllowed = jest.spyOn(device, 'isLocationAllowed').mockResolvedValue(false);
  renderBesidePost(<LocationPropsSelector />);
  for (let press = 0; press < 3; press += 1) {
    fireEvent.press(screen.getByLabelText('Current location'));
    await passing(0);
  }
  expect(isLocationAllowed).toHaveBeenCalledTimes(1);
  expect(requests).toEqual([]);
});
