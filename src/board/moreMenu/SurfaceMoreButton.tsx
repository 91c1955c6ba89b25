import { useRef, useState } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import { useFormFactor } from '@/core/layout/useLayout';
import { SurfaceIconButton, type OverlayColor } from '@/surface/chrome/SurfaceIconButton';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import type { PopoverOptions } from '@/ui/popovers/popoverPlace';
import { ScrollView } from '@/ui/primitives';
import { TailwindContainer, useTailwind } from '@/ui/theme/TailwindContainer';
import { type BoardMenuActions, SurfaceMoreMenuList } from './SurfaceMoreMenuList';

type SurfaceMoreButtonProps = AccessibilityProps & {
  iconBackgroundColor?: OverlayColor;
  isBackgroundVisible?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Where the menu opens on a tablet. */
  popoverProps: PopoverOptions;
  isBookmarked: boolean;
  actions: BoardMenuActions;
};

/** Opens the menu with everything that can be done to a board. */
export function SurfaceMoreButton({
  style,
  popoverProps,
  isBookmarked,
  actions,
  ...buttonProps
}: SurfaceMoreButtonProps) {
  const tailwind = useTailwind();
  const isTablet = useFormFactor() === 'tablet';
  const [visible, setVisible] = useState(false);
  const popover = useRef<ModalHandle>(null);
  const drawer = useRef<VerticalDrawerHandle>(null);

  const dismiss = () => (isTablet ? popover.current?.dismissDialog() : drawer.current?.dismiss());
  /** What an action opens must not meet the menu on its way out. */
  const afterMenu = (action?: () => void) =>
    action && (() => void dismissParentModalWithDelay(dismiss, action));
  const list = (
    <SurfaceMoreMenuList
      isBookmarked={isBookmarked}
      {...Object.fromEntries(
        Object.entries(actions).map(([name, action]) => [name, afterMenu(action)]),
      )}
    />
  );
  const button = (
    <SurfaceIconButton
      {...buttonProps}
      iconName="dot_3_horizontal"
      style={!isTablet && style}
      onPress={() => setVisible(true)}
    />
  );

  if (isTablet) {
    return (
      <PopoverModal
        {...popoverProps}
        ref={popover}
        visible={visible}
        autoShiftY
        PopoverContent={<ScrollView className="flex-shrink">{list}</ScrollView>}
        popoverStyle={[tailwind('bg-light-ui-200 dark:bg-dark-ui'), { width: 256 }]}
        buttonStyle={style}
        onDismiss={() => setVisible(false)}
      >
        {button}
      </PopoverModal>
    );
  }
  return (
    <>
      {button}
      <TailwindContainer>
        <VerticalDrawer
          ref={drawer}
          visible={visible}
          scrollable
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 24 }}
          onDismiss={() => setVisible(false)}
        >
          {list}
        </VerticalDrawer>
      </TailwindContainer>
    </>
  );
}
