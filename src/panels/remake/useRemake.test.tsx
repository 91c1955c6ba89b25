import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useRemake } from './useRemake';

const lost = 'lost';
const finished = { status: 'success', url: 'https://corkel.test/ada/remake' };
const choice = {
  title: 'Remake',
  description: '',
  withPosts: true,
  withSamePrivacy: true,
  withOriginalAuthors: false,
};

/** Remakes a board. The mock service returns these statuses one after another. */
async function remake(...statuses: unknown[]) {
  jest.useFakeTimers();
  const onMade = jest.fn();
  const { result, sent } = renderHookForUser(() => useRemake(101, onMade), {
    'POST /walls/101/remake': { remake_token: 'secret' },
    get 'GET /walls/101/remake_status'() {
      const status = statuses.shift();
      return status === lost ? Promise.reject(new TypeError('Network request failed')) : status;
    },
  });
  await act(async () => {
    void result.current.remake(choice);
    void result.current.remake(choice);
    await jest.advanceTimersByTimeAsync(5000);
  });
  jest.useRealTimers();
  const remakes = sent.filter((line) => line.startsWith('POST'));
  expect(remakes).toHaveLength(1);
  return { phase: result.current.phase, onMade, statusRequests: sent.length - 1 };
}

it('keeps polling after lost responses, because the service continues', async () => {
  const { onMade } = await remake(lost, lost, { status: 'in-progress' }, lost, finished);
  expect(onMade.mock.calls).toEqual([[finished.url]]);
});

it.each([
  ['a refusal', [{ error: 'No such remake.' }, finished], 'failed', 1],
  ['a failed remake', [{ status: 'failed' }, finished], 'failed', 1],
  ['an unknown status', [{ status: 'queued' }, finished], 'slow', 1],
])('stops polling after %s', async (_, statuses, phase, statusRequests) => {
  const outcome = await remake(...statuses);
  expect(outcome).toMatchObject({ phase, statusRequests });
  expect(outcome.onMade).not.toHaveBeenCalled();
});

it('reports the remake as accepted only after the service has replied', async () => {
  jest.useFakeTimers();
  let accept = (_: object) => {};
  const { result } = renderHookForUser(() => useRemake(101, () => {}), {
    'POST /walls/101/remake': new Promise((resolve) => (accept = resolve)),
    'GET /walls/101/remake_status': { status: 'in-progress' },
  });
  await act(async () => {
    void result.current.remake(choice);
    await jest.advanceTimersByTimeAsync(20_000);
  });
  expect(result.current).toMatchObject({ phase: 'slow', isAccepted: false });
  await act(async () => accept({ remake_token: 'secret' }));
  expect(result.current).toMatchObject({ phase: 'slow', isAccepted: true });
  jest.useRealTimers();
});
