import { act, fireEvent, screen } from '@testing-library/react-native';
import * as connection from '@/core/connection/fetchAndRead';
import * as alerts from '@/core/requests/alerts';
import * as device from '@/platform/location';
import { renderInComposer } from '../renderInComposer.testing';
import { setPostSubject } from '../store/actions';
import { LocationPropsSelector } from './LocationPropsSelector';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

type Request = { url: URL; respond: (reply: object) => Promise<void> };

let requests: Request[];
const requestedEndpoints = () => requests.map(({ url }) => url.pathname.split('/').at(-2));
const advanceTime = (milliseconds: number) =>
  act(() => jest.advanceTimersByTimeAsync(milliseconds));
const search = async (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('Search a location'), text);
  await advanceTime(200);
};
const pressCurrentLocation = () => {
  fireEvent.press(screen.getByLabelText('Current location'));
  return advanceTime(0);
};
const prediction = (place_id: string) => ({ place_id, description: `${place_id}, Sicily` });
const details = (formatted_address: string) => ({
  result: { formatted_address, geometry: { location: { lat: 37.7, lng: 15 } } },
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  requests = [];
  jest.spyOn(connection, 'fetchAndRead').mockImplementation(
    (address) =>
      new Promise((resolve) =>
        requests.push({
          url: new URL(address),
          respond: (reply) => {
            resolve(reply as never);
            return advanceTime(0);
          },
        }),
      ),
  );
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("searches when the user stops typing, and updates the subject if it was the old location's name", async () => {
  const onSelectLocation = jest.fn();
  const { displayedPost } = renderInComposer(
    <LocationPropsSelector onSelectLocation={onSelectLocation} />,
    {
      subject: 'Paris',
      location_name: 'Paris',
      location_point: { latitude: 48, longitude: 2 },
    },
  );
  fireEvent.changeText(screen.getByPlaceholderText('Search a location'), 'et');
  await advanceTime(199);
  expect(requests).toEqual([]);
  await search('etna');
  expect(requests[0]!.url.search).toMatch(
    /^\?input=etna&language=en&key=[^&]+&sessiontoken=.{21}$/,
  );

  await requests[0]!.respond({ predictions: [prediction('Etna')] });
  fireEvent.press(screen.getByText('Etna, Sicily'));
  expect(onSelectLocation).toHaveBeenCalled();
  const session = (index: number) => requests[index]!.url.searchParams.get('sessiontoken');
  expect(session(1)).toBe(session(0));
  await requests[1]!.respond(details('Mount Etna'));
  expect(displayedPost()).toMatchObject({
    subject: 'Mount Etna',
    location_name: 'Mount Etna',
    location_point: { latitude: 37.7, longitude: 15 },
  });
});

it('keeps a subject that the user types while the location is being looked up', async () => {
  const place = { location_name: 'Paris', location_point: { latitude: 48, longitude: 2 } };
  const { store, displayedPost } = renderInComposer(<LocationPropsSelector />, {
    subject: 'Paris',
    ...place,
  });
  await search('etna');
  await requests[0]!.respond({ predictions: [prediction('Etna')] });
  fireEvent.press(screen.getByText('Etna, Sicily'));
  act(() => void store.dispatch(setPostSubject('c1', 'Our trip')));
  await requests[1]!.respond(details('Mount Etna'));
  expect(displayedPost()).toMatchObject({ subject: 'Our trip', location_name: 'Mount Etna' });

  fireEvent.press(screen.getByText('Etna, Sicily'));
  await requests[2]!.respond({ status: 'NOT_FOUND' });
  expect(displayedPost()).toMatchObject({ location_name: 'Mount Etna' });
});

it('keeps the previous results until the latest search has finished', async () => {
  renderInComposer(<LocationPropsSelector />);
  await search('e');
  await requests[0]!.respond({ predictions: [prediction('Etna')] });
  await search('x');
  await search('xy');
  await requests[1]!.respond({ predictions: [prediction('Xanten')] });
  screen.getByText('Etna, Sicily');
  await requests[2]!.respond({ predictions: [] });
  screen.getByText('No results found');

  await search('xyz');
  await requests[3]!.respond({ status: 'REQUEST_DENIED' });
  screen.getByText('Location not available');
  await search('');
  expect(screen.queryByText('Location not available')).toBeNull();
  expect(requests).toHaveLength(4);
  await search('xyz');
  screen.getByLabelText('Loading');
});

it('searches near the device while "Current location" is on', async () => {
  jest.spyOn(device, 'requestLocationPermission').mockResolvedValue(true);
  jest.spyOn(device, 'getCurrentPosition').mockResolvedValue({ latitude: 51.5, longitude: -0.12 });
  const { displayedPost } = renderInComposer(<LocationPropsSelector />);
  await pressCurrentLocation();
  await search('eye');
  await pressCurrentLocation();
  expect(requestedEndpoints()).toEqual(['nearbysearch', 'nearbysearch', 'autocomplete']);
  const [, second] = requests;
  expect(second!.url.search).toMatch(
    /^\?keyword=eye&language=en&rankBy=prominence&location=51.5%2C-0.12&radius=200&key=/,
  );
  expect(requests[0]!.url.searchParams.has('keyword')).toBe(false);

  await pressCurrentLocation();
  const eye = { place_id: 'eye', name: 'London Eye', geometry: { location: { lat: 51, lng: 0 } } };
  await requests[3]!.respond({ results: [eye] });
  fireEvent.press(screen.getByText('London Eye'));
  await advanceTime(0);
  expect(displayedPost()).toMatchObject({ location_name: 'London Eye' });
  expect(requests).toHaveLength(4);
});

it('asks for the location permission only once, and reports the refusal at each attempt', async () => {
  const showMessage = jest.spyOn(alerts, 'showMessage').mockResolvedValue();
  const requestLocationPermission = jest
    .spyOn(device, 'requestLocationPermission')
    .mockResolvedValue(false);
  renderInComposer(<LocationPropsSelector />);
  // Turns "Current location" on, off and on again.
  for (let press = 0; press < 3; press += 1) await pressCurrentLocation();
  expect(requestLocationPermission).toHaveBeenCalledTimes(1);
  const refusal = ['Location not available', 'Missing Permission'];
  expect(showMessage.mock.calls).toEqual([refusal, refusal]);
  expect(requests).toEqual([]);
});

it('reports that the location is not available, unless the user has closed the panel', async () => {
  const showMessage = jest.spyOn(alerts, 'showMessage').mockResolvedValue();
  jest.spyOn(device, 'requestLocationPermission').mockResolvedValue(true);
  let fail = (_: Error) => {};
  jest
    .spyOn(device, 'getCurrentPosition')
    .mockImplementation(() => new Promise((_, reject) => (fail = reject)));
  renderInComposer(<LocationPropsSelector />);
  await pressCurrentLocation();
  fail(new Error('GPS provider disabled'));
  await advanceTime(0);
  expect(showMessage.mock.calls).toEqual([['Location not available']]);

  await pressCurrentLocation();
  await pressCurrentLocation();
  screen.unmount();
  fail(new Error('GPS provider disabled'));
  await advanceTime(0);
  expect(showMessage).toHaveBeenCalledTimes(1);
});
