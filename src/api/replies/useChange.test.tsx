import { act } from '@testing-library/react-native';
import { renderForUser } from '../renderForUser';
import { useChange } from './useChange';

type Props = { answer: Promise<object> };

it('tells of each of several changes how it ended, as long as somebody is there to hear', async () => {
  const { result, unmount } = renderForUser(
    () => useChange({ change: ({ answer }: Props) => answer }),
    {},
  );
  const told: string[] = [];
  const change = (name: string, answer: Promise<object>) =>
    result.current.mutate(
      { answer },
      {
        onSuccess: () => told.push(`${name} done`),
        onError: () => told.push(`${name} refused`),
      },
    );

  await act(async () => {
    change('first', Promise.resolve({}));
    change('second', Promise.resolve({ error: 'No.' }));
    change('third', Promise.resolve({}));
  });
  expect(told.sort()).toEqual(['first done', 'second refused', 'third done']);

  let answer = (_answer: object) => {};
  await act(async () => change('fourth', new Promise((resolve) => (answer = resolve))));
  unmount();
  await act(async () => answer({}));
  expect(told).toHaveLength(3);
});
