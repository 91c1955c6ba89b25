import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { pressBack } from '@/platform/hardwareBack';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { ModalWindow } from './ModalWindow';

// Simulate React Native's modal in browsers, which renders its content once more after closing.
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: ({ children }: { children: ReactNode }) => children,
}));

it('lets the screen handle the back button as soon as the window has closed', () => {
  const closeWindow = jest.fn();
  const goBack = jest.fn(() => true);
  function Screen({ isOpen }: { isOpen: boolean }) {
    useHardwareBack(goBack);
    return <ModalWindow visible={isOpen} onRequestClose={closeWindow} />;
  }
  const { rerender } = render(<Screen isOpen={false} />);
  rerender(<Screen isOpen />);
  pressBack();
  expect(closeWindow).toHaveBeenCalledTimes(1);

  rerender(<Screen isOpen={false} />);
  pressBack();
  expect(closeWindow).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
});
