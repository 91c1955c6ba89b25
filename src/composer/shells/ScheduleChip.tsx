import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { useFormattedDateTime } from '@/ui/text/dateTexts';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { useEditingPost } from '../useEditingPost';

/** Shows when the post will be published, and opens the dialog for scheduling it. Hidden for published posts. */
export function ScheduleChip({ onPress }: { onPress: () => void }) {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const { matchThemeColor } = useThemeMatcher();
  const { isNewPost, scheduledDate, isRemovingScheduledDate } = useEditingPost();
  const date = useFormattedDateTime(scheduledDate);
  if (!isNewPost && !date && !isRemovingScheduledDate) return null;

  const color = matchThemeColor('dark-text-200', 'light-text-200');
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('Schedule post')}
      accessibilityValue={date ? { text: date } : undefined}
      hitSlop={resolveHitSlop({ width: 56, height: 40 })}
      className="flex-row-natural flex-shrink items-center justify-center gap-x-1 min-w-14 min-h-10"
      onPress={onPress}
    >
      {date ? (
        <>
          <AppText variant="body-xs" className="flex-shrink" style={{ color }}>
            {date}
          </AppText>
          <Icon
            name="disclosure_outline"
            size={12}
            color={color}
            style={{ transform: [{ rotate: rtl ? '90deg' : '-90deg' }] }}
          />
        </>
      ) : (
        <Icon name="clock_add" size={20} color={color} />
      )}
    </PressableOpacity>
  );
}
