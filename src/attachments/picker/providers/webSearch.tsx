/*
 * Defines the web page search, which `useTavermundSearchProvider` turns into a provider. It shows
 * results as rows of text instead of picture cells, so its column count is a plain 1 for phones
 * and tablets alike.
 */
import { N__ } from '@/i18n/runtime';
import type { TavermundSearchResult } from '@/surface/media/mediaSearch';
import { AppText, ItemSeparator, Pressable, secondaryTextClass, View } from '@/ui';
import type { TavermundSearch } from './useTavermundSearchProvider';

const parseWebPage = ({ title, description, url }: TavermundSearchResult) => ({
  title,
  description,
  url,
});
type WebPage = ReturnType<typeof parseWebPage>;

export const webSearch: TavermundSearch<WebPage> = {
  id: 'webSearch',
  contentType: 'web',
  icon: 'web_search',
  title: N__('Web Search'),
  compactTitle: N__('Web'),
  numberOfResultColumns: 1,
  parseResultItem: parseWebPage,
  // Rows draw their own separator above themselves, so the first one has to know its place and
  // leave it out.
  renderSearchResult: ({ item, index }, onPress) => (
    <WebSearchResultRow page={item} isFirst={index === 0} onPress={onPress} />
  ),
};

type WebSearchResultRowProps = { page: WebPage; isFirst: boolean; onPress: () => void };

/**
 * This constant may come after `webSearch` because it is read only when a result is rendered, by
 * which time the module has loaded. `parseWebPage` is read at once and must stay above.
 */
const WebSearchResultRow = ({ page, isFirst, onPress }: WebSearchResultRowProps) => (
  <View className="flex-1">
    {!isFirst && <ItemSeparator />}
    <Pressable
      accessibilityRole="button"
      className="gap-y-1 py-3 rounded-lg"
      style={({ pressed }) => pressed && { opacity: 0.5 }}
      onPress={onPress}
    >
      <AppText variant="body-bold">{page.title}</AppText>
      {page.description && <AppText variant="body-xs">{page.description}</AppText>}
      <AppText variant="body-xs" className={secondaryTextClass}>
        {page.url}
      </AppText>
    </Pressable>
  </View>
);
