import { usePostModalValue } from '@/composer/store/PostModalStore';
import { useTranslation } from '@/i18n/IntlProvider';
import { BarButton, useButtonPositionProps } from '@/surface/chrome/BarButton';
import { useNavBarColor } from '@/ui/headers/NavBarBackground';
import { SafeAreaView, View } from '@/ui/primitives';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { SurfaceMoreButton } from '../moreMenu/SurfaceMoreButton';
import { getMenuActions, type SurfaceBarProps } from './barProps';
import { NewPostBarButton } from './NewPostBarButton';
import { SearchIconWithIndicator } from '@/surface/chrome/IconWithIndicator';

type SurfaceTabBarProps = SurfaceBarProps & {
  /** The colour of Android's own navigation bar. Defaults to a colour that matches the colour scheme. */
  androidBarColor?: string;
};

/** Shown in portrait, instead of `SurfaceSideBar`. */
export function SurfaceTabBar({ androidBarColor, ...props }: SurfaceTabBarProps) {
  const { actions, isSearchActive, barIconColor, barColor, overlayColor, onLayout } = props;
  const { __ } = useTranslation();
  const isEditingPost = usePostModalValue(({ editingPostCid }) => editingPostCid !== null);
  const { matchThemeColor } = useThemeMatcher();
  const defaultColor = matchThemeColor('light-ui-100', 'dark-ui-100');
  useNavBarColor(androidBarColor ?? defaultColor);
  const positionProps = { newPost: useButtonPositionProps(3), more: useButtonPositionProps(5) };
  const buttonProps = { iconBackgroundColor: barIconColor, style: { flex: 1 } };

  return (
    <SafeAreaView
      edges={['bottom', 'left', 'right']}
      style={{ backgroundColor: barColor ?? defaultColor }}
      onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
    >
      <View accessibilityRole="menubar" className="flex-row-natural items-center pt-1 pb-2 gap-6">
        <BarButton
          {...buttonProps}
          position={1}
          iconName="arrow_right_curving_up_outline"
          accessibilityLabel={__('Share')}
          onPress={actions.onPressShare}
        />
        <BarButton
          {...buttonProps}
          position={2}
          iconName="bell"
          accessibilityLabel={__('Activity')}
          onPress={actions.onPressActivity}
        />
        {props.onPressCreatePost && (
          <View className="flex-1 items-center">
            <NewPostBarButton
              {...positionProps.newPost}
              corkelId={props.corkelId}
              // Hide the button while the composer is open, because the user can't start another post until it has
              // closed.
              isVisible={!isEditingPost}
              iconColor={props.plusIconColor}
              hitSlop={6}
              buttonContainerStyle={[
                { width: 32 },
                props.plusButtonColor !== undefined && { backgroundColor: props.plusButtonColor },
              ]}
              onPress={props.onPressCreatePost}
            />
          </View>
        )}
        <BarButton
          {...buttonProps}
          position={4}
          testID="search-posts-button"
          iconName="search-thin"
          IconComponent={isSearchActive ? <SearchIconWithIndicator /> : undefined}
          accessibilityLabel={__('Search posts')}
          accessibilityHint={isSearchActive ? __('Search posts or filters applied') : undefined}
          onPress={props.onPressSearch}
        />
        <SurfaceMoreButton
          {...buttonProps}
          {...positionProps.more}
          accessibilityLabel={__('More')}
          popoverProps={{
            arrangement: { position: 'bottom', alignment: 'trailing' },
            offsetX: -24,
            autoFlipY: true,
          }}
          isBookmarked={props.isBookmarked}
          actions={getMenuActions(props)}
        />
      </View>
      {overlayColor && (
        <View
          pointerEvents="none"
          className="absolute inset-0"
          style={{ backgroundColor: overlayColor }}
        />
      )}
    </SafeAreaView>
  );
}
