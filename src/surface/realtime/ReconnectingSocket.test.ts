import { ReconnectingSocket } from './ReconnectingSocket';

class FakeSocket {
  static instances: FakeSocket[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: { code?: number }) => void;
  close = jest.fn();
  constructor() {
    FakeSocket.instances.push(this);
  }
}
const lastSocket = () => FakeSocket.instances.at(-1)!;

const onText = jest.fn();
const onRefused = jest.fn();
let socket: ReconnectingSocket;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(1);
  globalThis.WebSocket = FakeSocket as unknown as typeof WebSocket;
  FakeSocket.instances = [];
  socket = new ReconnectingSocket('wss://corkel.test', {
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

/** Returns the number of seconds until the next attempt. */
function wait() {
  const attempts = FakeSocket.instances.length;
  let seconds = 0;
  for (; FakeSocket.instances.length === attempts; seconds += 1) jest.advanceTimersByTime(1_000);
  return seconds;
}

it('waits longer after each failure, and starts over once it has received a message', () => {
  const waits = Array.from({ length: 7 }, () => {
    lastSocket().onclose?.({});
    return wait();
  });
  lastSocket().onmessage?.({ data: '{}' });
  lastSocket().onclose?.({});

  expect([...waits, wait()]).toEqual([1, 2, 4, 8, 16, 30, 30, 1]);
});

it('reconnects if no message arrives for too long', () => {
  const [silent] = FakeSocket.instances;
  jest.advanceTimersByTime(40_000);
  silent!.onmessage?.({ data: 'news' });
  jest.advanceTimersByTime(40_000);
  expect(FakeSocket.instances).toHaveLength(1);

  jest.advanceTimersByTime(10_000);
  expect(silent!.close).toHaveBeenCalled();
  expect(FakeSocket.instances).toHaveLength(2);
});

it('closes a connection again if Android opens it after it was closed', () => {
  const [connecting] = FakeSocket.instances;
  socket.close();
  connecting!.close.mockClear();
  connecting!.onopen!();
  expect(connecting!.close).toHaveBeenCalled();
});

it('reports a refusal with each attempt until the socket is closed', () => {
  lastSocket().onclose?.({ code: 4403 });
  wait();
  lastSocket().onclose?.({ code: 4403 });
  expect(onRefused).toHaveBeenCalledTimes(2);

  socket.close();
  jest.advanceTimersByTime(60_000);
  expect(FakeSocket.instances).toHaveLength(2);
});
