/*
 * Renders a header bar with a title between a left and a right button. The left one goes back
 * through the root navigation unless the caller replaces it, and the right one is optional.
 * `NavigationButton` draws the text buttons on both sides and is exported for use elsewhere.
 */
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { SafeAreaView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

export type NavigationButtonProps = { title: string; onPress: () => void };

export const NavigationButton = ({ title, onPress }: NavigationButtonProps) => (
  <PressableOpacity accessibilityRole="button" className="p-1" onPress={onPress}>
    <AppText variant="body-copy" className="p-1 text-corkel-pink dark:text-corkel-pink">
      {title}
    </AppText>
  </PressableOpacity>
);

type NavigationHeaderProps = {
  title: string;
  /** Replaces the back button. */
  leftButton?: NavigationButtonProps;
  /**
   * Without it, the right column stays empty but keeps its minimum width.
   */
  rightButton?: NavigationButtonProps;
};

export function NavigationHeader({ title, leftButton, rightButton }: NavigationHeaderProps) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  // Both side columns have the same minimum width and the title fills the space between them, so
  // it stays centered with just a back button. A text button wider than the minimum shifts it. The
  // chevron is mirrored in right-to-left layouts, and only the top edge gets a safe area inset.
  return (
    <SafeAreaView edges={['top']} className="bg-light-ui dark:bg-dark-ui">
      <View className="flex-row-natural items-center w-full min-h-14 px-3">
        <View className="min-w-8 items-center">
          {leftButton ? (
            <NavigationButton {...leftButton} />
          ) : (
            <IconButton
              testID="back-button"
              icon="chevron_left_center"
              iconSize={16}
              className="h-8 rtl:-scale-x-100"
              accessibilityLabel={__('Back')}
              onPress={() => navigation.goBack()}
            />
          )}
        </View>
        <AppText variant="heading-2" accessibilityRole="header" className="flex-1 text-center px-1">
          {title}
        </AppText>
        <View className="min-w-8 items-center">
          {rightButton && <NavigationButton {...rightButton} />}
        </View>
      </View>
    </SafeAreaView>
  );
}
