import { render } from '@testing-library/react-native';
import { CrashBoundary } from './CrashBoundary';

it('hands an error on to whoever hears of those that nobody caught', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockReturnValue();
  const Broken = () => {
    throw new Error('No theme');
  };
  render(<Broken />, { wrapper: CrashBoundary });
  expect(() => jest.runAllTimers()).toThrow('No theme');
  jest.useRealTimers();
});
