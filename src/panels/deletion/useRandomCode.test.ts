import { act, renderHook } from '@testing-library/react-native';
import { useRandomCode } from './useRandomCode';

it('pads the code with zeros, and creates a new one on request', () => {
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.0042);
  const { result } = renderHook(() => useRandomCode(4));
  expect(result.current.randomCode).toBe('0042');

  random.mockReturnValue(0.99999);
  act(() => result.current.regenerateCode());
  expect(result.current.randomCode).toBe('9999');
});
