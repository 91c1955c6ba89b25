/*
 * Opens the menu of one board in a drawer, with a header that shows the board's title, builder and
 * date. The entries and their behaviour come from CorkelMoreMenuList, which gets the board's
 * actions and a way to close the drawer.
 */
import { useRef } from 'react';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder, getWallDate } from '@/api/boards/boardDates';
import { ModalHeader } from '@/panels/ModalHeader';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { MoreMenuProps } from '../boards/WallCard';
import { CorkelMoreMenuList } from './CorkelMoreMenuList';

export function CorkelMoreMenu({ visible, onDismiss, ...actions }: MoreMenuProps) {
  const tailwind = useTailwind();
  const drawer = useRef<VerticalDrawerHandle>(null);
  // The open folder decides which of the board's dates the header shows, as Recents, for example,
  // shows when the board was last opened.
  const { activeGlobalFolder } = useDashboardNavigationState();
  const { corkel } = actions;

  // The list closes the drawer through its handle. The ref is read at the time of the call,
  // because it is still null during the first render, and a call without a drawer does nothing.
  return (
    <VerticalDrawer
      ref={drawer}
      visible={visible}
      onDismiss={onDismiss}
      contentContainerStyle={{ paddingTop: 0 }}
    >
      <ModalHeader
        background={corkel.background}
        wallTitle={corkel.title}
        builderName={corkel.builder.displayName}
        date={getWallDate(corkel, getDateSortingTypeByFolder(activeGlobalFolder))}
      />
      <CorkelMoreMenuList
        {...actions}
        dismissParentModal={() => drawer.current?.dismiss()}
        style={tailwind('px-2 py-1 rounded-t-2xl bg-light-ui dark:bg-dark-ui')}
      />
    </VerticalDrawer>
  );
}
