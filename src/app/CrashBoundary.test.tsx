import { render } from '@testing-library/react-native';
import { CrashBoundary } from './CrashBoundary';

it('rethrows a render error to the global error handler', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockReturnValue();
  const Broken = () => {
    throw new Error('No theme');
  };
  render(<Broken />, { wrapper: CrashBoundary });
  expect(() => jest.runAllTimers()).toThrow('No theme');
  jest.useRealTimers();
});
