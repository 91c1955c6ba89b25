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
 * The bottom bar for natively rendered boards. Not used yet: boards shown as web pages use the bar in
 * `src/board/bars/`.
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
