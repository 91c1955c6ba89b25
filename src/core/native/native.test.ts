import type { BoardLists } from '../store/appSlice';
import { RNClassKit } from './RNClassKit';
import { RNCoreSpotlight } from './RNCoreSpotlight';
import { SendIntentAndroid } from './SendIntentAndroid';

// Mocks the native modules of a device build, and records their calls.
const mockCalls: unknown[][] = [];
const mockDevice = { isIOS: false, isTablet: false };

jest.mock('expo-modules-core', () => {
  const note =
    (_: object, name: string) =>
    (...args: unknown[]) =>
      mockCalls.push([name, ...args]);
  return {
    ...jest.requireActual('expo-modules-core'),
    requireOptionalNativeModule: (module: string) =>
      /^RN|^SendIntent/.test(module) ? new Proxy({}, { get: note }) : null,
  };
});
jest.mock('@/platform/links', () => ({}));
jest.mock('@/platform/shareSheet', () => ({}));
jest.mock('../Settings', () => ({
  Settings: { iOS: () => mockDevice.isIOS, isTablet: () => mockDevice.isTablet },
}));

beforeEach(() => {
  mockCalls.length = 0;
  jest.spyOn(console, 'info').mockReturnValue();
});

const board = (id: number, permanent?: string) => ({
  id,
  title: `Board ${id}`,
  links: { permanent },
});
const lists: BoardLists = {
  recent: [board(1, 'one'), board(2)],
  made: [board(1, 'one'), board(3, 'three')],
  gallery: [board(4, 'four')],
};

it("adds each of the user's own boards to the device's search once", () => {
  RNCoreSpotlight.indexAllCorkels(lists);
  RNCoreSpotlight.indexAllCorkels({ made: [board(5, 'five')] });
  expect(mockCalls.map(([, title, link]) => [title, link])).toEqual([
    ['Board 1', 'one'],
    ['Board 3', 'three'],
    ['Board 5', 'five'],
  ]);
});

it('ignores further indexing requests on iOS while one is running', () => {
  mockDevice.isIOS = true;
  RNCoreSpotlight.indexAllCorkels(lists);
  RNCoreSpotlight.indexAllCorkels(lists);
  expect(mockCalls).toHaveLength(1);

  const onEnd = mockCalls[0]?.[2] as () => void;
  onEnd();
  RNCoreSpotlight.indexAllCorkels(lists);
  expect(mockCalls).toHaveLength(2);
});

it.each([
  [true, true, 1],
  [true, false, 0],
  [false, true, 0],
])('uses ClassKit only on an iPad (iOS %s, tablet %s)', (isIOS, isTablet, count) => {
  Object.assign(mockDevice, { isIOS, isTablet });
  RNClassKit.endActivity();
  expect(mockCalls).toHaveLength(count);
});

it.each([
  ['a text', () => SendIntentAndroid.send({ text: 'a' }), ['send', 'a', '', 'text/plain']],
  [
    'the URL of a picture rather than its local copy',
    () => SendIntentAndroid.sendImage({ localPath: '/a.png', uri: 'https://corkel.test/a.png' }),
    ['sendImageWithUri', 'https://corkel.test/a.png', {}, ''],
  ],
  ['nothing if there is no picture', () => SendIntentAndroid.sendImage({}), undefined],
])('shares %s', (_, send, call) => {
  void send();
  expect(mockCalls[0]).toEqual(call);
});
