import { View } from '@/ui/primitives';
import { Slot, type SlotContent } from '@/ui/Slot';
import { BarButton } from './BarButton';
import type { BarTextColor, SurfaceIconButtonProps } from './SurfaceIconButton';

type SurfaceTabBarProps = {
  barButtonBackgroundColor?: BarTextColor;
  leadingButtons: SurfaceIconButtonProps[];
  trailingButtons: SurfaceIconButtonProps[];
  MainButton?: SlotContent;
};

/**
 * The bottom bar of a board that the app renders itself. Not used yet: `src/board/bars/` contains the bar for boards
 * that are shown as web pages.
 */
export function SurfaceTabBar(props: SurfaceTabBarProps) {
  const { barButtonBackgroundColor, leadingButtons, trailingButtons, MainButton } = props;
  const renderButtons = (buttons: SurfaceIconButtonProps[], firstPosition: number) =>
    buttons.map((button, index) => (
      <BarButton
        key={button.iconName}
        {...button}
        style={{ flex: 1 }}
        iconBackgroundColor={barButtonBackgroundColor}
        position={firstPosition + index}
      />
    ));

  return (
    <View accessibilityRole="menubar" className="flex-row-natural items-center pt-1 pb-2 gap-6">
      {renderButtons(leadingButtons, 1)}
      <Slot content={MainButton} />
      {renderButtons(trailingButtons, leadingButtons.length + (MainButton ? 2 : 1))}
    </View>
  );
}
