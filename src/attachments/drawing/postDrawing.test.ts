import { RequestClass } from '@/core/requests/RequestClass';
import { postDrawing } from './postDrawing';

it.each([
  [{ url: 'https://files.test/1.png' }, { type: 'success', url: 'https://files.test/1.png' }],
  [{ error: 'too large' }, 'too large'],
  [new Error('offline'), 'offline'],
  [null, 'Invalid upload result'],
  [{ url: '' }, 'Invalid upload result'],
])('judges the answer %p', async (answer, outcome) => {
  jest.spyOn(RequestClass, 'multiPartPost').mockResolvedValue(answer as never);
  const uploading = postDrawing({ data: 'iVBORw==', fileSize: 8, name: 'drawing.png' });
  if (typeof outcome === 'string') await expect(uploading).rejects.toThrow(outcome);
  else await expect(uploading).resolves.toEqual(outcome);
  expect(RequestClass.multiPartPost).toHaveBeenCalledWith(expect.objectContaining({}), 8);
});
