import { SteadySocket } from './SteadySocket';

class FakeSocket {
  static made: FakeSocket[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: { code?: number }) => void;
  close = jest.fn();
  constructor() {
    FakeSocket.made.push(this);
  }
}
const lastSocket = () => FakeSocket.made.at(-1)!;

const onText = jest.fn();
const onRefused = jest.fn();
let socket: SteadySocket;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(1);
  globalThis.WebSocket = FakeSocket as unknown as typeof WebSocket;
  FakeSocket.made = [];
  socket = new SteadySocket('wss://corkel.test', {
    onOpen() {},
    onText,
    onError() {},
    onRefused,
  });
  socket.open();
});
afterEach(() => {
  socket.close();
  jest.useRealTimers();
});

/** How long it takes until the next attempt. */
function wait() {
  const attempts = FakeSocket.made.length;
  let seconds = 0;
  for (; FakeSocket.made.length === attempts; seconds += 1) jest.advanceTimersByTime(1_000);
  return seconds;
}

it('waits longer after each failure, and little again once it has heard something', () => {
  const waits = Array.from({ length: 7 }, () => {
    lastSocket().onclose?.({});
    return wait();
  });
  lastSocket().onmessage?.({ data: '{}' });
  lastSocket().onclose?.({});

  expect([...waits, wait()]).toEqual([1, 2, 4, 8, 16, 30, 30, 1]);
});

it('gives up a connection that has fallen silent', () => {
  const [silent] = FakeSocket.made;
  jest.advanceTimersByTime(40_000);
  silent!.onmessage?.({ data: 'news' });
  jest.advanceTimersByTime(40_000);
  expect(FakeSocket.made).toHaveLength(1);

  jest.advanceTimersByTime(10_000);
  expect(silent!.close).toHaveBeenCalled();
  expect(FakeSocket.made).toHaveLength(2);
});

it('closes a connection that Android opens although it was given up before', () => {
  const [early] = FakeSocket.made;
  socket.close();
  early!.close.mockClear();
  early!.onopen!();
  expect(early!.close).toHaveBeenCalled();
});

it('tells of a closed board with each attempt, until it is closed itself', () => {
  lastSocket().onclose?.({ code: 4403 });
  wait();
  lastSocket().onclose?.({ code: 4403 });
  expect(onRefused).toHaveBeenCalledTimes(2);

  socket.close();
  jest.advanceTimersByTime(60_000);
  expect(FakeSocket.made).toHaveLength(2);
});
