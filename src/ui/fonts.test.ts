import { act, renderHook } from '@testing-library/react-native';
import { loadAsync } from 'expo-font';
import { useQuarnelFonts } from './fonts';

jest.mock('expo-font', () => ({ isLoaded: () => false, loadAsync: jest.fn() }));

it('waits for every font, and goes on without one that fails', async () => {
  let finishIcons = () => {};
  jest.mocked(loadAsync).mockImplementation(async (family) => {
    if (family === 'Glyphara') await new Promise<void>((resolve) => (finishIcons = resolve));
    if (family === 'Lora-Italic') throw new Error('no such file');
  });
  const reportFailure = jest.fn();

  const { result } = renderHook(() => useQuarnelFonts(reportFailure));
  await act(async () => {});
  expect(result.current).toBe(false);

  await act(async () => finishIcons());
  expect(result.current).toBe(true);
  expect(reportFailure.mock.calls).toEqual([['Lora-Italic', new Error('no such file')]]);
});
