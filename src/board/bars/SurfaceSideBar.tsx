import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useLayout } from '@/core/layout/useLayout';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { SurfaceIconButton } from '@/surface/chrome/SurfaceIconButton';
import { useNavBarColor } from '@/ui/headers/NavBarBackground';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { SafeAreaView, ScrollView, View } from '@/ui/primitives';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { SurfaceMoreButton } from '../moreMenu/SurfaceMoreButton';
import { getMenuActions, type SurfaceBarProps } from './barProps';
import { NewPostBarButton } from './NewPostBarButton';
import { SurfaceSearchPostsButton } from './SurfaceSearchPostsButton';

type SurfaceSideBarProps = SurfaceBarProps & {
  searchPostsQuery: string;
  searchPostsVisible: boolean;
};

/** Shown in landscape, instead of `SurfaceTabBar`. */
export function SurfaceSideBar(props: SurfaceSideBarProps) {
  const { actions, barIconColor, barColor, overlayColor, onLayout } = props;
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const { isTablet } = useLayout();
  const { matchThemeColor } = useThemeMatcher();
  // Make the system's navigation bar transparent, because the board's web page extends behind it.
  useNavBarColor('transparent');
  const { user } = useCurrentUser();
  const { bottom } = useSafeAreaInsets();
  /**
   * How far the post button extends beyond the bar, in points. On phones, it extends further so that it doesn't cover
   * the other buttons.
   */
  const overhang = isTablet ? 28 : 40;
  const buttonProps = {
    accessibilityRole: 'menuitem',
    isBackgroundVisible: true,
    iconBackgroundColor: barIconColor,
  } as const;

  return (
    <SafeAreaView
      // On tablets, the whole board is already below the status bar, so the side bar needs no top inset.
      edges={[rtl ? 'left' : 'right', 'bottom', ...(isTablet ? [] : (['top'] as const))]}
      style={{ backgroundColor: barColor ?? matchThemeColor('light-ui-100', 'dark-ui-100') }}
      onLayout={({ nativeEvent: { layout } }) =>
        onLayout({ ...layout, width: layout.width + overhang })
      }
    >
      {/* Let the buttons scroll, because a phone in landscape isn't tall enough for all of them. */}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerClassName="p-4 gap-4 items-center"
      >
        {user?.avatar && (
          <ProcessedExpoImage
            source={{ uri: user.avatar }}
            className="w-6 aspect-square m-2 rounded-full"
          />
        )}
        <View accessibilityRole="menu" className="gap-4">
          <SurfaceIconButton
            {...buttonProps}
            iconName="arrow_right_curving_up_outline"
            accessibilityLabel={__('Share')}
            onPress={actions.onPressShare}
          />
          <SurfaceIconButton
            {...buttonProps}
            iconName="arrow_2_rectangular_clockwise_thin"
            accessibilityLabel={__('Remake')}
            disabled={!props.canRemake || !actions.onPressRemake}
            onPress={actions.onPressRemake}
          />
          <SurfaceIconButton
            {...buttonProps}
            iconName="bell"
            accessibilityLabel={__('Activity')}
            disabled={!actions.onPressActivity}
            onPress={actions.onPressActivity}
          />
          {actions.onPressSettings && (
            <SurfaceIconButton
              {...buttonProps}
              iconName="settings"
              accessibilityLabel={__('Settings')}
              onPress={actions.onPressSettings}
            />
          )}
          <SurfaceMoreButton
            {...buttonProps}
            accessibilityLabel={__('More')}
            popoverProps={{
              arrangement: { position: 'leading', alignment: 'center' },
              offsetX: 8,
            }}
            isBookmarked={props.isBookmarked}
            actions={getMenuActions(props)}
          />
        </View>
      </ScrollView>
      {props.onPressCreatePost && (
        <View className={`absolute start-[${-overhang}px]`} style={{ bottom: bottom + 24 }}>
          <NewPostBarButton
            corkelId={props.corkelId}
            // Hide the button while the page shows an overlay, because half of the button is outside the bar and would
            // stay bright.
            isVisible={!overlayColor}
            iconColor={props.plusIconColor}
            buttonContainerStyle={
              props.plusButtonColor !== undefined && { backgroundColor: props.plusButtonColor }
            }
            onPress={props.onPressCreatePost}
          />
        </View>
      )}
      {overlayColor ? (
        <View className="absolute inset-0" style={{ backgroundColor: overlayColor }} />
      ) : (
        // Pressing this button makes it grow to the size of the search field. On phones, the field opens above the
        // keyboard instead, so hide the enlarged button.
        (isTablet || !props.searchPostsVisible) && (
          <SurfaceSearchPostsButton
            query={props.searchPostsQuery}
            isExpanded={props.searchPostsVisible}
            isSearchActive={props.isSearchActive}
            onPressSearch={props.onPressSearch}
          />
        )
      )}
    </SafeAreaView>
  );
}
