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
  const heard: string[] = [];
  const props = {
    visible: true,
    isSearchModeActive: false,
    setIsSearchModeActive: (isActive: boolean) => heard.push(`search ${isActive}`),
    onRequestClose: () => heard.push('close'),
    onDismiss: () => heard.push('dismissed'),
  } as Partial<ContentPickerViewProps> as ContentPickerViewProps;
  const view = render(<ContentPickerView {...props} />);
  return {
    heard,
    change: (changed: Partial<ContentPickerViewProps>) =>
      view.rerender(<ContentPickerView {...Object.assign(props, changed)} />),
    reach: (position: number) => act(() => mockDrawer.onChange?.(position, 0, 0 as never)),
  };
}

it('rises for a search, stays up after it, and ends it when dragged down', () => {
  const { heard, change, reach } = openSheet();
  expect(mockDrawer.index).toBe(Collapsed);
  change({ isSearchModeActive: true });
  expect(mockDrawer.index).toBe(Expanded);
  reach(Expanded);
  change({ isSearchModeActive: false });
  expect(mockDrawer.index).toBe(Expanded);
  expect(heard).toEqual([]);

  reach(Collapsed);
  expect(heard).toEqual(['search false']);
  expect(mockDrawer.index).toBe(Collapsed);
});

it('rises on when somebody searches before it has come to rest', () => {
  const { heard, change, reach } = openSheet();
  change({ isSearchModeActive: true });
  reach(Collapsed);
  expect(heard).toEqual([]);
  expect(mockExpand).toHaveBeenCalled();

  reach(Expanded);
  reach(Collapsed);
  expect(heard).toEqual(['search false']);
});

it('is closed for good when something moves it after it was told to close', () => {
  const { heard, change, reach } = openSheet();
  change({ visible: false });
  reach(Collapsed);
  expect(mockForceClose).toHaveBeenCalledTimes(1);
  expect(heard).toEqual([]);
});

it('tells its owner of a finger that closed it', () => {
  const { heard, change } = openSheet();
  act(() => mockDrawer.onDismiss?.());
  expect(heard).toEqual(['search false', 'close', 'dismissed']);

  change({ visible: false });
  act(() => mockDrawer.onDismiss?.());
  expect(heard.slice(3)).toEqual(['search false', 'dismissed']);
});
