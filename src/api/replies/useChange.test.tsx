import { act } from '@testing-library/react-native';
import { showMessage } from '@/core/requests/alerts';
import { renderHookForUser } from '../renderHookForUser.testing';
import { useChange } from './useChange';

jest.mock('@/core/requests/alerts');

beforeEach(() => jest.mocked(showMessage).mockClear());
const alerts = () =>
  jest.mocked(showMessage).mock.calls.map(([failure]) => (failure as Error).message);

type Props = { name: string };

/** Renders the hook with changes that stay pending until `sendReply` is called. */
function open() {
  const resolvers: Record<string, (reply: object) => void> = {};
  const change = jest.fn(
    ({ name }: Props) => new Promise<object>((resolve) => (resolvers[name] = resolve)),
  );
  const onSettled = jest.fn();
  const { result, unmount } = renderHookForUser(() => useChange({ change, onSettled }), {});
  return {
    change,
    onSettled,
    unmount,
    mutate: (...[props, callbacks]: Parameters<typeof result.current.mutate>) =>
      act(async () => result.current.mutate(props, callbacks)),
    sendReply: (name: string, reply: object) => act(async () => resolvers[name]!(reply)),
  };
}

const refusal = { error: 'Not yours.' };

it('calls back for each of several changes', async () => {
  const { mutate, sendReply } = open();
  const calls: string[] = [];
  for (const name of ['first', 'second', 'third']) {
    await mutate(
      { name },
      {
        onSuccess: () => calls.push(`${name} done`),
        onError: () => calls.push(`${name} refused`),
      },
    );
  }
  await sendReply('third', {});
  await sendReply('second', refusal);
  await sendReply('first', {});
  expect(calls).toEqual(['third done', 'second refused', 'first done']);
  expect(alerts()).toEqual([]);
});

it('shows an alert for a refusal if there is no onError or the component has unmounted', async () => {
  const { mutate, sendReply, unmount, onSettled } = open();
  const onSuccess = jest.fn();
  await mutate({ name: 'silent' }, { onSuccess });
  await sendReply('silent', refusal);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(alerts()).toEqual(['Not yours.']);

  const onError = jest.fn();
  await mutate({ name: 'late' }, { onError });
  unmount();
  await sendReply('late', refusal);
  expect(onError).not.toHaveBeenCalled();
  expect(alerts()).toEqual(['Not yours.', 'Not yours.']);
  // The hook's own `onSettled` is called even after the component has unmounted.
  expect(onSettled).toHaveBeenCalledTimes(2);
});

it('ignores a repeated change while the first one is pending, but not afterwards', async () => {
  const { mutate, sendReply, change } = open();
  await mutate({ name: 'like' });
  await mutate({ name: 'like' });
  await mutate({ name: 'follow' });
  expect(change.mock.calls).toEqual([[{ name: 'like' }], [{ name: 'follow' }]]);

  await sendReply('like', refusal);
  await mutate({ name: 'like' });
  expect(change).toHaveBeenCalledTimes(3);
});
