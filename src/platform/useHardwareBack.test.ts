import { renderHook } from '@testing-library/react-native';
import { pressBack } from './hardwareBack';
import { useHardwareBack } from './useHardwareBack';

it('asks what came last, or had its turn after that', () => {
  const asked: string[] = [];
  const listen = (name: string) => () => {
    asked.push(name);
    return true;
  };
  const share = renderHook((turn: number) => useHardwareBack(listen('share'), turn), {
    initialProps: 1,
  });
  renderHook(() => useHardwareBack(listen('app')));
  pressBack();
  share.rerender(2);
  pressBack();
  expect(asked).toEqual(['app', 'share']);
});
