import { act, renderHook } from '@testing-library/react-native';
import { usePreviewedChoice } from './preservedState';

function renderPicker(name: string) {
  const onPreview = jest.fn();
  const onSubmit = jest.fn();
  const { result, rerender } = renderHook(
    ({ saved }: { saved: string }) =>
      usePreviewedChoice({ name, saved, onPreview, onSubmit, goBack() {} }),
    { initialProps: { saved: 'volcano' } },
  );
  return {
    picker: () => result.current,
    choose: (value: string) => act(() => result.current.choose(value)),
    changeElsewhere: (saved: string) => rerender({ saved }),
    onPreview,
    onSubmit,
  };
}

it('shows changes by other users as long as the choice equals the saved value', () => {
  const { picker, choose, changeElsewhere } = renderPicker('follows');
  choose('panda');
  expect(picker()).toMatchObject({ choice: 'panda', buttons: { isChanged: true } });
  choose('volcano');
  changeElsewhere('lake');
  expect(picker()).toMatchObject({ choice: 'lake', buttons: { isChanged: false } });
});

it('restores the saved value on the board when the user discards a choice', () => {
  const { picker, choose, changeElsewhere, onPreview, onSubmit } = renderPicker('discards');
  choose('panda');
  changeElsewhere('lake');
  act(() => picker().buttons.onPressDiscard());
  expect(onPreview.mock.calls).toEqual([['panda'], ['lake']]);
  expect(onSubmit).not.toHaveBeenCalled();
  expect(picker().choice).toBe('lake');
});
