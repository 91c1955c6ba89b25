import { deleteItemAsync, setItemAsync } from 'expo-secure-store';
import { secureStore } from './secureStore';

jest.mock('expo-secure-store', () => ({
  setItemAsync: jest.fn(async () => {}),
  deleteItemAsync: jest.fn(async () => {}),
}));

it("doesn't write a secret that is already stored", async () => {
  const write = jest.mocked(setItemAsync);
  write.mockRejectedValueOnce(new Error('locked'));
  await expect(secureStore.set('token', 'a')).rejects.toThrow('locked');
  for (const secret of ['a', 'a', 'b', 'b', 'a']) await secureStore.set('token', secret);
  await secureStore.delete('token');
  await secureStore.set('token', 'a');
  expect(write.mock.calls.map(([, secret]) => secret)).toEqual(['a', 'a', 'b', 'a', 'a']);
  expect(deleteItemAsync).toHaveBeenCalledWith('token');
});
