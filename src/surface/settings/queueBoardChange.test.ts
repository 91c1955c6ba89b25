import { queueBoardChange } from './queueBoardChange';

it('waits for the previous change of the same board, even if that change fails', async () => {
  const started: string[] = [];
  let refuse!: (reason: Error) => void;
  const change = (name: string, response?: Promise<void>) => async () => {
    started.push(name);
    await response;
  };
  const first = queueBoardChange(1, change('first', new Promise((_, reject) => (refuse = reject))));
  const second = queueBoardChange(1, change('second'));
  await queueBoardChange(2, change('another board'));
  expect(started).toEqual(['first', 'another board']);

  refuse(new Error('Refused'));
  await expect(first).rejects.toThrow('Refused');
  await second;
  expect(started.at(-1)).toBe('second');
});
