import { act, renderHook } from '@testing-library/react-native';
import { loadAsync } from 'expo-font';
import { errorTracker } from '@/core/reporting/errorTracker';
import { useQuarnelFonts } from './fonts';

jest.mock('expo-font', () => ({ isLoaded: () => false, loadAsync: jest.fn() }));
jest.mock('@/core/reporting/errorTracker', () => ({ errorTracker: jest.fn() }));

it('waits for every font, and goes on without one that fails', async () => {
  let finishIcons = () => {};
  jest.mocked(loadAsync).mockImplementation(async (family) => {
    if (family === 'Glyphara') await new Promise<void>((resolve) => (finishIcons = resolve));
    if (family === 'Lora-Italic') throw new Error('no such file');
  });

  const { result } = renderHook(() => useQuarnelFonts());
  await act(async () => {});
  expect(result.current).toBe(false);

  await act(async () => finishIcons());
  expect(result.current).toBe(true);
  expect(jest.mocked(errorTracker).mock.calls).toEqual([
    [expect.stringContaining('Lora-Italic'), { error: new Error('no such file') }],
  ]);
});
