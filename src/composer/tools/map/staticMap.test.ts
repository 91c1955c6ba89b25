import { getSearchURL, isCoordinates } from './staticMap';

it.each([
  ['51.848637, -0.55462', true],
  ['12 Main Street, 4', true],
  ['+1,-2', true],
  ['mt fuji', false],
  ['Paris, 7', false],
  ['1,2,3', false],
  ['1,', false],
])('detects whether "%s" is a pair of coordinates: %p', (query, isPair) => {
  expect(isCoordinates(query)).toBe(isPair);
});

it('adds the place, the map type and the pin in the order that the service expects', () => {
  const [, query] = getSearchURL('1.5, -2', 640, 480, 'roadMap', true).split(
    '/maps/api/staticmap?',
  );
  expect(query!.replace(/key=[^&]*/, 'key=KEY')).toBe(
    'center=%221.5%2C%20-2%22&key=KEY&scale=2&size=640x480&maptype=roadMap&language=en_US&markers=%221.5%2C%20-2%22',
  );
  expect(getSearchURL('mt fuji', 640, 480, 'hybrid', false)).toMatch(
    /center=mt%20fuji.*maptype=hybrid&language=en_US$/,
  );
});
