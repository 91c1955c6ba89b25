import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View } from '@/ui/primitives';
import { Slot, type SlotContent } from '@/ui/Slot';
import { BarButton } from './BarButton';
import type { BarTextColor, SurfaceIconButtonProps } from './SurfaceIconButton';

type SurfaceSideBarProps = {
  barButtonBackgroundColor?: BarTextColor;
  buttons: SurfaceIconButtonProps[];
  /** A button that overlaps the edge between the side bar and the board. */
  MainButton?: SlotContent;
  avatarSource?: ComponentProps<typeof ProcessedExpoImage>['source'];
  onPressAvatar?: () => void;
};

/**
 * The side bar for natively rendered boards. Not used yet: boards shown as web pages use the bar in `src/board/bars/`.
 */
export function SurfaceSideBar(props: SurfaceSideBarProps) {
  const { barButtonBackgroundColor, buttons, MainButton, avatarSource, onPressAvatar } = props;
  const { __ } = useTranslation();

  return (
    <View className="p-4 gap-4 items-center">
      {avatarSource && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('Profile')}
          hitSlop={resolveHitSlop(40)}
          onPress={onPressAvatar}
        >
          <ProcessedExpoImage
            source={avatarSource}
            className="w-6 aspect-square m-2 rounded-full"
          />
        </PressableOpacity>
      )}
      <View accessibilityRole="menu" className="gap-4">
        {buttons.map((button, index) => (
          <BarButton
            key={button.iconName}
            isBackgroundVisible
            {...button}
            iconBackgroundColor={barButtonBackgroundColor}
            position={index + 1}
          />
        ))}
      </View>
      {MainButton && (
        <View className="absolute bottom-6 start-[-28px]">
          <Slot content={MainButton} />
        </View>
      )}
    </View>
  );
}
