/*
 * Draws a dark pill for the corner of a media result, holding a duration, a red dot with a live
 * mark, or both, depending on which props are set.
 */
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { upperCase } from '@/i18n/locales';
import { AppText, View } from '@/ui';

type ContentPickerDurationLabelProps = { duration?: string | null; live?: boolean };

export function ContentPickerDurationLabel({ duration, live }: ContentPickerDurationLabelProps) {
  const { __ } = useTranslation();
  // The locale is handed to `upperCase` because capital letters depend on the language: Turkish,
  // for example, capitalizes "i" as "İ".
  const { standard } = useLocale();
  return (
    <View className="flex-row-natural items-center gap-x-1 px-2 py-0.5 rounded-full bg-black bg-opacity-70">
      {duration && (
        <AppText variant="body-xs" className="text-light-text">
          {duration}
        </AppText>
      )}
      {live && (
        <>
          <View className="h-[5px] w-[5px] rounded-full bg-scarlet-500" />
          <AppText variant="body-xs" className="text-light-text">
            {upperCase(__('Live'), standard)}
          </AppText>
        </>
      )}
    </View>
  );
}
