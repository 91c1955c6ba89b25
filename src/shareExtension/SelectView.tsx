import { Keyboard } from 'react-native';
import { DashboardWallsList } from '@/dashboard/boards/DashboardWallsList';
import type { ListedWall } from '@/dashboard/boards/listedWall';
import { useTranslation } from '@/i18n/IntlProvider';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { DashboardWall } from '@/records/DashboardWall';
import type { SearchWall } from '@/records/SearchWall';
import { TextField } from '@/ui/fields/TextField';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type SelectViewProps = {
  searchResults: SearchWall[];
  recentWalls: DashboardWall[];
  isSearching: boolean;
  isLoading: boolean;
  query: string;
  onSearch: (query: string) => void;
  onReloadSearch: () => void;
  selectWall: (wall: ListedWall) => void;
};

export function SelectView({
  searchResults,
  recentWalls,
  isSearching,
  isLoading,
  query,
  onSearch,
  onReloadSearch,
  selectWall,
}: SelectViewProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const caption = isSearching
    ? __('Search results (%{count})', { count: searchResults.length })
    : __('Recents (%{count})', { count: recentWalls.length });

  return (
    <KeyboardAvoidingView style={tailwind('flex-1')}>
      <View className="px-4 pt-4 gap-4">
        <AppText variant="heading-4" accessibilityRole="header" className="text-center">
          {__('Select a corkel')}
        </AppText>
        <TextField
          value={query}
          accessibilityLabel="Search"
          placeholder={__('Search corkels ...')}
          autoCorrect={false}
          returnKeyType="search"
          clearButtonMode="while-editing"
          onChangeText={onSearch}
          onSubmitEditing={() => {
            Keyboard.dismiss();
            onReloadSearch();
          }}
        />
        <AppText variant="body-sm" accessibilityLiveRegion="polite" className={secondaryTextClass}>
          {isLoading ? __('Loading ...') : caption}
        </AppText>
      </View>
      <DashboardWallsList
        data={isSearching ? searchResults : newestFirst(recentWalls)}
        dateSortingType="updatedAt"
        hideMoreButton
        onPressItem={selectWall}
        keyboardShouldPersistTaps="always"
        ListEmptyComponent={<NoResultsView isLoading={isLoading} isSearching={isSearching} />}
        contentContainerStyle={tailwind('p-2')}
        style={tailwind('bg-light-ui dark:bg-dark-ui')}
      />
    </KeyboardAvoidingView>
  );
}

const newestFirst = (walls: DashboardWall[]) =>
  [...walls].sort((one, other) => Date.parse(other.updatedAt) - Date.parse(one.updatedAt));

function NoResultsView({ isLoading, isSearching }: { isLoading: boolean; isSearching: boolean }) {
  const { __ } = useTranslation();
  if (isLoading) return null;
  return (
    <View className="flex-1 items-center justify-center gap-2 p-6">
      <Icon
        name={isSearching ? 'search' : 'recent-filled'}
        size={48}
        className={secondaryTextClass}
      />
      <AppText variant="heading-3" className="text-center">
        {isSearching ? __('No results found') : __('No recent corkel activity')}
      </AppText>
      <AppText variant="body-sm" className={['text-center', secondaryTextClass]}>
        {__('This too shall pass')}
      </AppText>
    </View>
  );
}
