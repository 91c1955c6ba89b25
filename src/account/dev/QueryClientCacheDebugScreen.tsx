/*
 * Lists the queries in the Query Client's cache by section, and opens the inspect screen for the
 * tapped one. The list is a snapshot: `useQueryClientCachedQueries` supplies it,
 * `getCacheSections` groups it, and pulling down or clearing the cache takes a new one through
 * `refreshCache`. Names and parameters pass through `maskSecrets` before they are shown, as query
 * keys can contain the user's token.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { SectionList } from 'react-native';
import type { DevMenuParams } from '@/core/navigation/routes';
import { queryClient } from '@/core/queryClient';
import { showSystemAlert } from '@/platform/systemAlert';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useSeparatorStyles } from '@/ui/theme/useTheme';
import { getCacheSections, formatQueryParams } from './getCacheSections';
import { HeaderTextButton } from './HeaderTextButton';
import { maskSecrets } from './maskSecrets';
import { useQueryClientCachedQueries } from './useQueryClientCachedQueries';

export function QueryClientCacheDebugScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<DevMenuParams>>();
  const { queries, refreshCache } = useQueryClientCachedQueries();
  const sections = getCacheSections(queries);
  const separator = useSeparatorStyles();

  useLayoutEffect(() => {
    // Clearing the cache doesn't change the snapshot, so without the refresh the list would go on
    // showing the removed queries. The refresh must come second, or it would read the old queries
    // again.
    const clear = () => {
      queryClient.clear();
      refreshCache();
    };
    navigation.setOptions({
      headerRight: () => <HeaderTextButton title="Clear" onPress={() => confirmClearing(clear)} />,
    });
  }, [navigation, refreshCache]);

  // `refreshing` stays false because a refresh is a synchronous read, with no wait for a spinner
  // to cover. `flexGrow: 1` lets the content fill the screen, which centers the empty message. The
  // inspect screen gets only the hash and looks up the query itself.
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ query }) => query.queryHash}
      refreshing={false}
      onRefresh={refreshCache}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={{ flexGrow: 1 }}
      ListEmptyComponent={
        <View className="flex-1 items-center justify-center">
          <AppText variant="body-copy">Cache is empty</AppText>
        </View>
      }
      renderSectionHeader={({ section }) => (
        <AppText variant="heading-4" accessibilityRole="header" className="px-4 pt-6 pb-2">
          {section.namespace}
        </AppText>
      )}
      ItemSeparatorComponent={() => <View className="ms-4" style={separator} />}
      renderItem={({ item: { name, query } }) => (
        <PressableOpacity
          accessibilityRole="button"
          className="px-4 py-2"
          onPress={() =>
            navigation.navigate('QueryClientCacheInspectScreen', { queryHash: query.queryHash })
          }
        >
          <AppText variant="body-copy" numberOfLines={1}>
            {maskSecrets(name)}
          </AppText>
          <AppText
            variant="body-sm"
            numberOfLines={1}
            className="text-dark-text-300 dark:text-light-text-300"
          >
            {maskSecrets(formatQueryParams(query))}
          </AppText>
        </PressableOpacity>
      )}
    />
  );
}

/**
 * `clear` is attached only to the destructive button, so cancelling leaves the cache alone. The
 * screen can use this constant although it is declared further down, since the call happens on a
 * press, after the module has loaded.
 */
const confirmClearing = (clear: () => void) =>
  showSystemAlert(
    'Clear cache',
    "Are you sure want to clear the Query Client's cache? This action is irreversible.",
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Clear cache', style: 'destructive', onPress: clear },
    ],
  );
