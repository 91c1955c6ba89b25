import { changeInTurn } from './changeInTurn';

it('lets a change of a board wait for the one before it, also when that fails', async () => {
  const begun: string[] = [];
  let refuse!: (reason: Error) => void;
  const change = (name: string, answer?: Promise<void>) => async () => {
    begun.push(name);
    await answer;
  };
  const first = changeInTurn(1, change('first', new Promise((_, reject) => (refuse = reject))));
  const second = changeInTurn(1, change('second'));
  await changeInTurn(2, change('another board'));
  expect(begun).toEqual(['first', 'another board']);

  refuse(new Error('Refused'));
  await expect(first).rejects.toThrow('Refused');
  await second;
  expect(begun.at(-1)).toBe('second');
});
