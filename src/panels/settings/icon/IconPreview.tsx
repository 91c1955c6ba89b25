import { useHasEnoughHeight } from '@/core/keyboard/useHasEnoughHeight';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { OptionImage } from '../OptionImage';

type IconPreviewProps = { url: string; onClear: () => void };

/** The board's icon above a caption. If the keyboard leaves too little room, only the caption is visible. */
export function IconPreview({ url, onClear }: IconPreviewProps) {
  const { __ } = useTranslation();
  const hasEnoughHeight = useHasEnoughHeight();
  return (
    <View className="items-center gap-y-2">
      {hasEnoughHeight &&
        (url ? (
          <View>
            <OptionImage uri={url} className="w-16 h-16 rounded-xl" />
            <PressableOpacity
              accessibilityRole="button"
              accessibilityLabel={__('Remove')}
              hitSlop={10}
              className="absolute -top-2 -end-2 w-6 h-6 rounded-full items-center justify-center bg-light-ui-200 dark:bg-dark-ui-200"
              onPress={onClear}
            >
              <Icon
                name="close"
                size={12}
                className="text-dark-text-100 dark:text-light-text-100"
              />
            </PressableOpacity>
          </View>
        ) : (
          <NoPreviewIcon />
        ))}
      <AppText variant="body-sm-bold" accessibilityRole="header">
        {url ? __('Icon') : __('No Icon')}
      </AppText>
    </View>
  );
}

/** The inner views hide the middle of each side so that only the corners of the frame are visible. */
const NoPreviewIcon = () => (
  <View className="w-16 h-16">
    <View className="absolute inset-0 rounded-xl border-2 opacity-30 border-dark-text-100 dark:border-light-text-100" />
    <View className="absolute inset-y-0 start-5 end-5 bg-light-ui dark:bg-dark-ui" />
    <View className="absolute inset-x-0 top-5 bottom-5 bg-light-ui dark:bg-dark-ui" />
  </View>
);
