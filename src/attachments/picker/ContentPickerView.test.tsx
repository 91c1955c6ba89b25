import { act, render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { VerticalDrawer } from '@/ui';
import { ContentPickerSheetPosition, ContentPickerView } from './ContentPickerView';
import type { ContentPickerViewProps } from './viewProps';

const { Collapsed, Expanded } = ContentPickerSheetPosition;

let mockDrawer: ComponentProps<typeof VerticalDrawer>;
const mockForceClose = jest.fn();
const mockExpand = jest.fn();
jest.mock('@/ui/drawers/VerticalDrawer', () => ({
  VerticalDrawer: (props: typeof mockDrawer) => {
    mockDrawer = props;
    Object.assign(props.ref!, { current: { forceClose: mockForceClose, expand: mockExpand } });
    return null;
  },
}));

function openSheet() {
  const calls: string[] = [];
  const props = {
    visible: true,
    isSearchModeActive: false,
    setIsSearchModeActive: (isActive: boolean) => calls.push(`search ${isActive}`),
    onRequestClose: () => calls.push('close'),
    onDismiss: () => calls.push('dismissed'),
  } as Partial<ContentPickerViewProps> as ContentPickerViewProps;
  const view = render(<ContentPickerView {...props} />);
  return {
    calls,
    change: (changed: Partial<ContentPickerViewProps>) =>
      view.rerender(<ContentPickerView {...Object.assign(props, changed)} />),
    moveTo: (position: number) => act(() => mockDrawer.onChange?.(position, 0, 0 as never)),
  };
}

it('expands for a search, stays expanded afterwards, and ends the search when dragged down', () => {
  const { calls, change, moveTo } = openSheet();
  expect(mockDrawer.index).toBe(Collapsed);
  change({ isSearchModeActive: true });
  expect(mockDrawer.index).toBe(Expanded);
  moveTo(Expanded);
  change({ isSearchModeActive: false });
  expect(mockDrawer.index).toBe(Expanded);
  expect(calls).toEqual([]);

  moveTo(Collapsed);
  expect(calls).toEqual(['search false']);
  expect(mockDrawer.index).toBe(Collapsed);
});

it('expands fully if a search starts during the opening animation', () => {
  const { calls, change, moveTo } = openSheet();
  change({ isSearchModeActive: true });
  moveTo(Collapsed);
  expect(calls).toEqual([]);
  expect(mockExpand).toHaveBeenCalled();

  moveTo(Expanded);
  moveTo(Collapsed);
  expect(calls).toEqual(['search false']);
});

it('closes the sheet again if it reaches another position while closing', () => {
  const { calls, change, moveTo } = openSheet();
  change({ visible: false });
  moveTo(Collapsed);
  expect(mockForceClose).toHaveBeenCalledTimes(1);
  expect(calls).toEqual([]);
});

it('notifies the parent component when the user closes the sheet', () => {
  const { calls, change } = openSheet();
  act(() => mockDrawer.onDismiss?.());
  expect(calls).toEqual(['search false', 'close', 'dismissed']);

  change({ visible: false });
  act(() => mockDrawer.onDismiss?.());
  expect(calls.slice(3)).toEqual(['search false', 'dismissed']);
});
