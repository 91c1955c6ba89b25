import { act, renderHook } from '@testing-library/react-native';
import { useTriedChoice } from './keptState';

function renderPicker(name: string) {
  const onPreview = jest.fn();
  const onSubmit = jest.fn();
  const { result, rerender } = renderHook(
    ({ saved }: { saved: string }) =>
      useTriedChoice({ name, saved, onPreview, onSubmit, goBack() {} }),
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

it('follows the board while nothing else is chosen, also after a choice was taken back', () => {
  const { picker, choose, changeElsewhere } = renderPicker('follows');
  choose('panda');
  expect(picker()).toMatchObject({ choice: 'panda', buttons: { isChanged: true } });
  choose('volcano');
  changeElsewhere('lake');
  expect(picker()).toMatchObject({ choice: 'lake', buttons: { isChanged: false } });
});

it('shows the board again as it is when a choice is discarded', () => {
  const { picker, choose, changeElsewhere, onPreview, onSubmit } = renderPicker('discards');
  choose('panda');
  changeElsewhere('lake');
  act(() => picker().buttons.onPressDiscard());
  expect(onPreview.mock.calls).toEqual([['panda'], ['lake']]);
  expect(onSubmit).not.toHaveBeenCalled();
  expect(picker().choice).toBe('lake');
});
