import { useImperativeHandle, useState, type Ref } from 'react';
import { LayoutAnimation } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { Pressable, View } from '@/ui/primitives';
import { SurfaceHeaderTitle, type SurfaceHeaderTitleProps } from './SurfaceHeaderTitle';
import { SurfaceIconButton } from './SurfaceIconButton';

export type SurfaceHeaderHandle = { collapse: () => void };

type SurfaceHeaderProps = Omit<SurfaceHeaderTitleProps, 'isCollapsed'> & {
  ref?: Ref<SurfaceHeaderHandle>;
  /** Defaults to a colour that suits the colour scheme. */
  iconColor?: string;
  onPressBack: () => void;
  onPressSetting?: () => void;
};

/** A board's header. Pressing it collapses it to one line or expands it again. */
export function SurfaceHeader(props: SurfaceHeaderProps) {
  const { ref, iconColor, onPressBack, onPressSetting, ...title } = props;
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const { isTablet, isLandscape } = useLayout();
  const isWide = isTablet && isLandscape;
  const isMotionReduced = useIsMotionReduced();
  const [isCollapsed, setIsCollapsed] = useState(false);

  function setCollapsed(next: boolean) {
    if (!isMotionReduced) LayoutAnimation.configureNext(createCollapseAnimation(next ? 400 : 300));
    setIsCollapsed(next);
  }
  useImperativeHandle(ref, () => ({ collapse: () => setCollapsed(true) }));

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      className={`flex-row-natural mx-2 ${isCollapsed && !isWide ? 'items-center' : 'items-start'}`}
      // On a tablet in landscape, the header can't be collapsed. Don't use `disabled` for this, because screen readers
      // would treat the buttons inside as disabled, too.
      onPress={isWide ? undefined : () => setCollapsed(!isCollapsed)}
    >
      <SurfaceIconButton
        testID="back-button"
        accessibilityLabel={__('Back')}
        iconName="chevron_left_left"
        iconColor={iconColor}
        className={['z-10', title.headerIconUrl ? 'me-1' : 'me-0.5', rtl && 'flip-x']}
        onPress={onPressBack}
      />
      <SurfaceHeaderTitle {...title} isCollapsed={isCollapsed} />
      {onPressSetting && !isWide && (
        <View className="absolute end-0">
          <SurfaceIconButton
            accessibilityLabel={__('Settings')}
            iconName="settings"
            iconColor={iconColor}
            onPress={onPressSetting}
          />
        </View>
      )}
    </Pressable>
  );
}

const createCollapseAnimation = (duration: number) => ({
  duration,
  create: { type: LayoutAnimation.Types.linear, property: LayoutAnimation.Properties.opacity },
  update: { type: LayoutAnimation.Types.linear },
});
