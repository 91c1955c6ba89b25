import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type PostPagerProps = {
  index: number;
  count: number;
  onPressPrev: () => void;
  onPressNext: () => void;
};

export function PostPager({ index, count, onPressPrev, onPressNext }: PostPagerProps) {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const position = <AppText variant="body-sm-bold">{index + 1}</AppText>;
  return (
    <View className="flex-row-natural items-center">
      <PlainIconButton
        icon="chevron_left_center"
        accessibilityLabel={__('Previous')}
        disabled={index === 0}
        className="flip-natural"
        onPress={onPressPrev}
      />
      <AppText ref={setAccessibilityFocus} variant="body-sm">
        {rtl ? `${count}\u00a0\\\u00a0` : position}
        {rtl ? position : `\u00a0/\u00a0${count}`}
      </AppText>
      <PlainIconButton
        icon="chevron_right_center"
        accessibilityLabel={__('Next')}
        disabled={index >= count - 1}
        className="flip-natural"
        onPress={onPressNext}
      />
    </View>
  );
}
