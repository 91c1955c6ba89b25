import { useTranslation } from '@/i18n/IntlProvider';
import { AppText, ItemSeparator, Pressable, secondaryTextClass, useThemeMatcher, View } from '@/ui';

export function ContentPickerRecentSearchHeaderView() {
  const { __ } = useTranslation();
  return (
    <View>
      <AppText
        variant="body-xs"
        accessibilityRole="header"
        className={['px-4 py-2', secondaryTextClass]}
      >
        {__('Suggestions')}
      </AppText>
      <ItemSeparator />
    </View>
  );
}

type RecentSearchProps = { query: string; onPress: () => void };

export function ContentPickerRecentSearchQueryItemView({ query, onPress }: RecentSearchProps) {
  const { matchThemeColor } = useThemeMatcher();
  return (
    <Pressable
      accessibilityRole="button"
      className="min-h-12 justify-center px-4 py-2 rounded-lg"
      style={({ pressed }) =>
        pressed && { backgroundColor: matchThemeColor('light-ui-200', 'dark-ui-200') }
      }
      onPress={onPress}
    >
      <AppText variant="body-copy" numberOfLines={1}>
        {query}
      </AppText>
    </Pressable>
  );
}
