/*
 * Tells users why they can't make boards in an account: the hook picks the wording, and the
 * component shows whatever text it is given as a fading banner. They share no state, and since
 * `message` must be a string, a caller has to leave the banner out when the hook returns
 * undefined.
 */
import type { ViewProps } from 'react-native';
import Animated, { FadeIn, FadeOut, type AnimatedProps } from 'react-native-reanimated';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import { useTranslation } from '@/i18n/IntlProvider';
import { alertAccessibilityProps } from '@/ui/status/alertAccessibilityProps';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';

/** Returns the reason why the user can't create boards in this account, or undefined if they can. */
export function useCreateDisabledMessage(namespace?: DashboardNamespace) {
  const { __ } = useTranslation();
  if (namespace?.canMakeWalls) return undefined;
  return namespace?.libraryType === 'classroom'
    ? __('A teacher has disabled permissions for making new corkels.')
    : __('An admin has disabled permissions for making new corkels.');
}

type CreateScreenDisabledMessageProps = AnimatedProps<ViewProps> & { message: string };

/**
 * The caller's props come after the alert's accessibility props and can override them. `style` is
 * taken out and put last in the array, so it adds to the banner's padding and colours instead of
 * replacing them.
 */
export function CreateScreenDisabledMessage({
  message,
  style,
  ...props
}: CreateScreenDisabledMessageProps) {
  const tailwind = useTailwind();
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      {...alertAccessibilityProps}
      {...props}
      style={[tailwind('px-4 py-2 bg-selection-light dark:bg-selection-dark'), style]}
    >
      <AppText variant="body-sm-bold" className="text-center text-light-text dark:text-dark-text">
        {message}
      </AppText>
    </Animated.View>
  );
}
