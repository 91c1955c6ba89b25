/*
 * Turns the reported filter groups into list sections that carry their own row renderer. Each
 * group is looked up in a table of icon renderers, and groups that can't or shouldn't be shown
 * yield no section. Pressing a row changes nothing locally: it requests the opposite of the
 * reported selection, and the row changes once a new filter state arrives.
 */
import type { ReactElement } from 'react';
import { WishColor } from '@/records/WishColor';
import { useGetPostDisplayColor } from '@/surface/colors/postColors';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import type { IconName } from '@/ui/icons/Icon';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { ListItem } from '@/ui/lists/ListItem';
import { View } from '@/ui/primitives';
import { PostFilterGroup, type PostFilterOption } from './postFilters';
import { SurfaceSearchFilterOption } from './SurfaceSearchFilterOption';
import type { PostSearchPresenter } from './useSearchPostsModalPresenter';

type FilterSectionOptions = Pick<PostSearchPresenter, 'postFilterState' | 'onPressFilterOption'> & {
  isSmall?: boolean;
};

/**
 * For each filter group, a function that renders an option's icon. Groups without one are hidden, because this version
 * of the app doesn't support them.
 */
type IconRenderers = Record<string, (option: PostFilterOption) => ReactElement>;

/** Returns the filter groups as sections for a `SectionList`. */
export function useSearchPostFilterSection({
  postFilterState,
  onPressFilterOption,
  isSmall = false,
}: FilterSectionOptions) {
  const { getPostDisplayColor } = useGetPostDisplayColor();
  // Only an explicit `false` hides the authors. If `wall` is still undefined, they are shown.
  const areAuthorsHidden = useSurfaceContext().state.wall?.show_author === false;
  const iconRenderers: IconRenderers = {
    [PostFilterGroup.Status]: ({ icon }) => (
      <ListItem.Icon
        // If this version of the app doesn't have the icon, nothing is shown.
        name={(icon === 'recent_outline' ? 'recent-outline' : icon) as IconName}
        size={isSmall ? 16 : 24}
      />
    ),
    // For colors, the option's `key` is itself the color value, which is parsed and then converted
    // to the color that the board displays.
    [PostFilterGroup.Color]: ({ key }) => (
      <View
        className={[
          'aspect-square rounded-full border-hairline border-dark-text-400 dark:border-light-text-400',
          isSmall ? 'w-4' : 'w-5 m-0.5',
        ]}
        style={{ backgroundColor: getPostDisplayColor(WishColor.parse(key)) }}
      />
    ),
    [PostFilterGroup.Author]: ({ avatar }) => (
      <ProcessedExpoImage
        source={{ uri: avatar ?? '' }}
        className={[
          'aspect-square rounded-full bg-gray-100 dark:bg-gray-700',
          isSmall ? 'w-5' : 'w-6',
        ]}
      />
    ),
  };

  // Returning `[]` drops a group and returning a one-element array keeps it, so `flatMap` filters
  // and maps in one pass.
  return postFilterState.flatMap((section) => {
    const { group, data } = section;
    const renderIcon = iconRenderers[group];
    if (!renderIcon || (areAuthorsHidden && group === PostFilterGroup.Author)) return [];
    // Created per section because it needs the group and its number of options. With three
    // options, index 0 is the first item and index 2 the last; in the small layout no row is
    // marked as either.
    const renderItem = ({ item, index }: { item: PostFilterOption; index: number }) => (
      <SurfaceSearchFilterOption
        title={item.text}
        isSelected={item.isSelected}
        isCurrentUser={item.isCurrentUser}
        LeadingContent={renderIcon(item)}
        isSmall={isSmall}
        isFirstItem={!isSmall && index === 0}
        isLastItem={!isSmall && index === data.length - 1}
        onPress={() => onPressFilterOption({ group, key: item.key, value: !item.isSelected })}
      />
    );
    return [{ ...section, renderItem }];
  });
}
