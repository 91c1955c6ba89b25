import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { VerticalDrawer } from './VerticalDrawer';

jest.mock('./DrawerSheet', () => ({ DrawerSheet: () => 'drawer' }));

it('does not open if it is closed before its code has loaded', async () => {
  const onDismiss = jest.fn();
  const drawer = (visible: boolean) => (
    <VerticalDrawer visible={visible} onDismiss={onDismiss}>
      <Text>Menu</Text>
    </VerticalDrawer>
  );
  render(drawer(false));
  expect(onDismiss).not.toHaveBeenCalled();
  screen.rerender(drawer(true));
  screen.rerender(drawer(false));
  expect(onDismiss).toHaveBeenCalledTimes(1);
  await act(async () => {}); // the code has loaded
  expect(screen.toJSON()).toBeNull();
});
