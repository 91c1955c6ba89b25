import { runSaga, stdChannel } from 'redux-saga';
import { navigate } from './navigation/service';
import { RequestClass } from './requests/RequestClass';
import { CHECK_FOR_UPDATES, watchUpdateSaga } from './versionCheck';

jest.mock('./navigation/service', () => ({
  waitForNavigation: async () => {},
  navigate: jest.fn(),
}));

const hour = 3_600_000;

beforeEach(() => {
  jest.useFakeTimers({ now: Date.now() + 2 * hour });
  jest.mocked(navigate).mockClear();
});

function start() {
  const channel = stdChannel();
  const dispatch = jest.fn();
  runSaga({ channel, dispatch }, watchUpdateSaga);
  const send = async (type: string) => {
    channel.put({ type });
    await jest.advanceTimersByTimeAsync(0);
  };
  return { dispatch, send };
}

it.each([
  ['deprecated', true, 1],
  ['outdated', true, 0],
  ['current', false, 0],
  [undefined, false, 0],
])(
  'reports whether an update is available for the version status "%s": %s',
  async (status, updateAvailable, screens) => {
    const get = jest.spyOn(RequestClass, 'get').mockResolvedValue({ status });
    const { dispatch, send } = start();
    await send(CHECK_FOR_UPDATES);

    expect(get).toHaveBeenLastCalledWith(
      expect.stringMatching(
        /^https:\/\/corkel\.test\/mobile-app\/version-status\?version=\d+&os_name=android&os_version=/,
      ),
    );
    expect(dispatch.mock.calls).toEqual([
      [{ type: '@app/SET_UPDATE_AVAILABLE', payload: { updateAvailable } }],
    ]);
    expect(navigate).toHaveBeenCalledTimes(screens);
  },
);

it('checks for updates at most once an hour, even after a failure', async () => {
  const get = jest.spyOn(RequestClass, 'get').mockRejectedValue('Service unavailable.\n(500)');
  get.mockClear();
  const { dispatch, send } = start();
  await send(CHECK_FOR_UPDATES);
  jest.advanceTimersByTime(hour - 1);
  await send(CHECK_FOR_UPDATES);
  expect(get).toHaveBeenCalledTimes(1);
  expect(dispatch.mock.lastCall[0].payload).toEqual({ updateAvailable: false });

  jest.advanceTimersByTime(1);
  await send(CHECK_FOR_UPDATES);
  expect(get).toHaveBeenCalledTimes(2);
});
