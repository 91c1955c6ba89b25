/*
 * Shows an indicator and a friendly text while a board is being created.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

export function CreateLoadingView() {
  const { __ } = useTranslation();
  // Two halves of equal height keep the content above the middle: on a view 800 points high, it is
  // centred at 200. The live region lets screen readers announce the text.
  return (
    <View className="flex-1">
      <View
        accessibilityLiveRegion="polite"
        collapsable={false}
        className="flex-1 items-center justify-center p-6"
      >
        <AppLoadingIndicator className="w-16 square" />
        <AppText variant="heading-2" className="mt-4 text-center">
          {__('Starting your corkel ...')}
        </AppText>
        <AppText variant="body-copy" className="mt-1 text-center">
          {__("It's all sunshine and rainbows from here.")}
        </AppText>
      </View>
      <View className="flex-1" />
    </View>
  );
}
