import { renderHook } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { pressBack } from './hardwareBack';
import { useHardwareBack } from './useHardwareBack';

it('calls the newest listener, and treats a listener as new when its key changes', () => {
  const called: string[] = [];
  const createListener = (name: string) => () => {
    called.push(name);
    return true;
  };
  const share = renderHook((key: number) => useHardwareBack(createListener('share'), key), {
    initialProps: 1,
  });
  renderHook(() => useHardwareBack(createListener('app')));
  pressBack();
  share.rerender(2);
  pressBack();
  expect(called).toEqual(['app', 'share']);
});

it('calls the latest listener, even right after a render', () => {
  const called: string[] = [];
  function usePanel(name: string) {
    useHardwareBack(() => called.push(name) > 0);
    useLayoutEffect(pressBack, [name]);
  }
  renderHook(usePanel, { initialProps: 'search' }).rerender('results');
  expect(called).toEqual(['search', 'results']);
});
