import BottomSheet from '@gorhom/bottom-sheet';
import { render, screen } from '@testing-library/react-native';
import { useScreenReaderEnabled } from '@/platform/accessibility';
import { DrawerSheet } from './DrawerSheet';

jest.mock('@gorhom/bottom-sheet', () => ({ __esModule: true, default: () => null }));
jest.mock('@/platform/accessibility', () => ({
  useReduceMotionEnabled: () => false,
  useScreenReaderEnabled: jest.fn(),
}));

it.each([
  ['halfway', false, 0],
  ['fully for screen reader users, who cannot drag it up', true, 1],
])('opens %s', (_, isScreenReaderOn, index) => {
  jest.mocked(useScreenReaderEnabled).mockReturnValue(isScreenReaderOn);
  render(<DrawerSheet ref={null} onClose={() => {}} snapPoints={['50%', '100%']} hasOwnLists />);
  expect(screen.UNSAFE_getByType(BottomSheet).props.index).toBe(index);
});
