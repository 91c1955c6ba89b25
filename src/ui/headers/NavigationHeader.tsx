import { isValidElement, type ReactElement } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity, type PressableOpacityProps } from '../buttons/PressableOpacity';
import { useTouchArea } from '../buttons/tappableArea';
import { Icon, type IconName } from '../icons/Icon';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { getColor } from '../theme/palette';
import { useTailwind } from '../theme/TailwindContainer';
import { TitleSpinner } from './TitleSpinner';

type TrailingButtonProps = PressableOpacityProps & { icon: IconName };

function TrailingButton({ icon, ...props }: TrailingButtonProps) {
  const touchArea = useTouchArea({});
  return (
    <PressableOpacity accessibilityRole="button" {...props} {...touchArea}>
      <Icon name={icon} size={24} color={getColor('corkel-pink')} className="rtl:-scale-x-100" />
    </PressableOpacity>
  );
}

type NavigationHeaderProps = {
  /** Shown as the title. */
  currentRoute: string;
  /** The label of the back button. If omitted, there is no back button. */
  previousRoute?: string;
  onPressBack?: () => void;
  trailingButtons?: (ReactElement | TrailingButtonProps)[];
  activityIndicatorVisible?: boolean;
  testID?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
};

/** A screen's header: a large title with the back button above it. */
export function NavigationHeader({
  currentRoute,
  previousRoute,
  onPressBack,
  trailingButtons = [],
  activityIndicatorVisible = false,
  testID,
  onLayout,
  style,
}: NavigationHeaderProps) {
  const { __ } = useTranslation();
  const { top } = useSafeAreaInsets();
  const tailwind = useTailwind();

  return (
    <View style={[style, { paddingTop: top }]} onLayout={onLayout}>
      <View
        className={[
          'ps-2 pe-5 flex-row-natural items-center pt-1',
          previousRoute ? 'justify-between' : 'justify-end',
        ]}
      >
        {previousRoute && (
          <PressableOpacity
            testID="back-button"
            accessibilityRole="button"
            accessibilityLabel={__('Back to %{previous_route}', { previous_route: previousRoute })}
            className="flex-shrink flex-row-natural items-center py-1.5"
            onPress={onPressBack}
          >
            <Icon
              name="chevron_left_center"
              size={24}
              className="text-corkel-pink rtl:-scale-x-100"
            />
            <AppText
              variant="body-copy"
              numberOfLines={1}
              className="flex-shrink text-corkel-pink dark:text-corkel-pink"
            >
              {previousRoute}
            </AppText>
          </PressableOpacity>
        )}
        {trailingButtons.length > 0 && (
          <View className="flex-row-natural">
            {trailingButtons.map((button) =>
              isValidElement(button) ? (
                button
              ) : (
                <TrailingButton key={button.icon} style={tailwind('ms-6')} {...button} />
              ),
            )}
          </View>
        )}
      </View>
      <View className="flex-row-natural items-center px-4 pt-1.5 pb-2">
        <AppText
          testID={testID}
          variant="heading-1"
          accessibilityRole="header"
          numberOfLines={2}
          className="mx-1 flex-1"
        >
          {currentRoute}
        </AppText>
        <TitleSpinner visible={activityIndicatorVisible} />
      </View>
    </View>
  );
}

NavigationHeader.TrailingButton = TrailingButton;
