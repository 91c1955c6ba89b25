import { act } from '@testing-library/react-native';
import { showMessage } from '@/core/requests/alerts';
import { renderForUser } from '../renderForUser';
import { useChange } from './useChange';

jest.mock('@/core/requests/alerts');

beforeEach(() => jest.mocked(showMessage).mockClear());
const alerts = () =>
  jest.mocked(showMessage).mock.calls.map(([failure]) => (failure as Error).message);

type Props = { name: string };

/** A change that stays under way until it is answered. */
function open() {
  const answers: Record<string, (answer: object) => void> = {};
  const change = jest.fn(
    ({ name }: Props) => new Promise<object>((resolve) => (answers[name] = resolve)),
  );
  const onSettled = jest.fn();
  const { result, unmount } = renderForUser(() => useChange({ change, onSettled }), {});
  return {
    change,
    onSettled,
    unmount,
    mutate: (...[props, callbacks]: Parameters<typeof result.current.mutate>) =>
      act(async () => result.current.mutate(props, callbacks)),
    answer: (name: string, answer: object) => act(async () => answers[name]!(answer)),
  };
}

const refusal = { error: 'Not yours.' };

it('tells of each of several changes how it ended', async () => {
  const { mutate, answer } = open();
  const told: string[] = [];
  for (const name of ['first', 'second', 'third']) {
    await mutate(
      { name },
      {
        onSuccess: () => told.push(`${name} done`),
        onError: () => told.push(`${name} refused`),
      },
    );
  }
  await answer('third', {});
  await answer('second', refusal);
  await answer('first', {});
  expect(told).toEqual(['third done', 'second refused', 'first done']);
  expect(alerts()).toEqual([]);
});

it('says itself that a change was refused when its caller does not, or has gone', async () => {
  const { mutate, answer, unmount, onSettled } = open();
  const onSuccess = jest.fn();
  await mutate({ name: 'silent' }, { onSuccess });
  await answer('silent', refusal);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(alerts()).toEqual(['Not yours.']);

  const onError = jest.fn();
  await mutate({ name: 'late' }, { onError });
  unmount();
  await answer('late', refusal);
  expect(onError).not.toHaveBeenCalled();
  expect(alerts()).toEqual(['Not yours.', 'Not yours.']);
  // What must follow a change does not hang on the view.
  expect(onSettled).toHaveBeenCalledTimes(2);
});

it('sends the same change once while it runs, and again afterwards', async () => {
  const { mutate, answer, change } = open();
  await mutate({ name: 'like' });
  await mutate({ name: 'like' });
  await mutate({ name: 'follow' });
  expect(change.mock.calls).toEqual([[{ name: 'like' }], [{ name: 'follow' }]]);

  await answer('like', refusal);
  await mutate({ name: 'like' });
  expect(change).toHaveBeenCalledTimes(3);
});
